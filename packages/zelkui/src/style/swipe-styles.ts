/** The phones' pager needs no help with its swipes. */
export const swipeStyles: Record<'frame' | 'pager' | 'page', object> = { frame: {}, pager: {}, page: {} };
