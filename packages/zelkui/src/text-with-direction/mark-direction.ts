import { layoutDirection } from '#/platform/src/layout-direction';

const RIGHT_TO_LEFT_MARK = '\u200F';

/** Keeps full stops and numbers of a foreign text on the side where they belong in a right-to-left layout. */
export function markDirection(text: string): string {
  return layoutDirection.isRTL() ? RIGHT_TO_LEFT_MARK + text : text;
}
