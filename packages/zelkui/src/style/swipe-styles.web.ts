// A browser that brings something into view would shift all pages.
const frame = { overflow: 'clip' };

export const swipeStyles: Record<'frame' | 'pager' | 'page', object> = {
  frame,
  // A mouse would select text instead of dragging.
  pager: { ...frame, userSelect: 'none' },
  // A browser would take a swipe towards the previous page for its own Back.
  page: { touchAction: 'pan-y pinch-zoom' },
};
