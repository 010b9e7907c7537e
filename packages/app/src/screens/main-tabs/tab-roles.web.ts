/** In a browser a menu may hold no buttons, and a button can't be selected. */
export const tabRoles = { bar: 'tablist', tab: 'tab' } as const;
