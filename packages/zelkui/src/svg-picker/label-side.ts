import { HorizontalPosition } from '../horizontal-position';

/** As a share of the picture's width. */
export const WIDTH_OF_LABEL = 0.37;

/** The side of a point where its label stands: inwards for the arms, outwards for the middle of the body. */
export function labelSide(x: number, pictureWidth: number): HorizontalPosition {
  if (x <= pictureWidth * WIDTH_OF_LABEL) return HorizontalPosition.RIGHT;
  if (x <= pictureWidth * 0.5) return HorizontalPosition.LEFT;
  return x < pictureWidth * (1 - WIDTH_OF_LABEL) ? HorizontalPosition.RIGHT : HorizontalPosition.LEFT;
}
