import { layoutDirection } from '#/platform/src/layout-direction';

/**
 * In a browser the swipe library takes the frame for left to right and would lay the action on the wrong side. Only the
 * row's content follows the page.
 */
export function rowDirection(): { frame: object; content: object } {
  return { frame: { dir: 'ltr' }, content: { dir: layoutDirection.isRTL() ? 'rtl' : 'ltr' } };
}
