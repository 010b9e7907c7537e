/**
 * Accessibility roles for the tab bar and its buttons outside the browser.
 */
export const tabRoles = { bar: 'menu', tab: 'button' } as const;
