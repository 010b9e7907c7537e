/** The phones' pager needs no help with its swipes. */
export const swipeStyles: Record<'pager' | 'page', object> = { pager: {}, page: {} };
