export const swipeStyles: Record<'pager' | 'page', object> = {
  // A mouse would select text instead of dragging, and a browser that brings something into view would shift all pages.
  pager: { userSelect: 'none', overflow: 'clip' },
  // A browser would take a swipe towards the previous page for its own Back.
  page: { touchAction: 'pan-y pinch-zoom' },
};
