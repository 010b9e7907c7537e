export type TextAlign = 'left' | 'center' | 'right';

/** Phones take "left" for the side where lines begin. */
export function textAlign(align: TextAlign | undefined): TextAlign | undefined {
  return align;
}
