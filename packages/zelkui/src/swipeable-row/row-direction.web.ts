import { layoutDirection } from '#/platform/src/layout-direction';

/**
 * In a browser the swipe library takes the frame for left to right and would lay the action on the wrong side. Only the
 * row's content follows the page.
 */
export function rowDirection(): { frame: object; content: object } {
  return { frame: { dir: 'ltr' }, content: { dir: layoutDirection.isRTL() ? 'rtl' : 'ltr' } };
}

/** A `ref` for an action on the left. The library lays its empty layer of right actions over it, which takes the clicks. */
export function uncoverLeftAction(action: unknown): void {
  const cover = action instanceof HTMLElement && action.parentElement?.nextElementSibling;
  if (cover instanceof HTMLElement) cover.style.pointerEvents = 'none';
}
