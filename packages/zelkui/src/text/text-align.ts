export type TextAlign = 'left' | 'center' | 'right';

/** Phones take "left" for the side where lines begin, which is also the place of a text that asks for none. */
export function textAlign(align: TextAlign = 'left'): TextAlign {
  return align;
}
