import { HorizontalPosition } from '../horizontal-position';

/** As a share of the picture's width. */
export const WIDTH_OF_LABEL = 0.37;

/** A finger's width, in points. Labels that are nearer to each other cover each other when letters are large. */
const NEAR = 44;

interface Point {
  x: number;
  y: number;
}

/**
 * The side of each point where its label stands: inwards for the arms, outwards for the middle of the body. There a label
 * makes way to the other side for one that is near.
 */
export function labelSides(points: readonly Point[], pictureWidth: number): HorizontalPosition[] {
  const { LEFT, RIGHT } = HorizontalPosition;
  const lowest = { [LEFT]: -Infinity, [RIGHT]: -Infinity };
  const sides = new Map<Point, HorizontalPosition>();
  for (const point of [...points].sort((one, other) => one.y - other.y)) {
    const own = sideOf(point.x, pictureWidth);
    const other = own === LEFT ? RIGHT : LEFT;
    const isInMiddle = Math.abs(point.x / pictureWidth - 0.5) < 0.5 - WIDTH_OF_LABEL;
    const side = isInMiddle && point.y - lowest[own] < NEAR && lowest[other] < lowest[own] ? other : own;
    lowest[side] = point.y;
    sides.set(point, side);
  }
  return points.map((point) => sides.get(point) ?? LEFT);
}

function sideOf(x: number, pictureWidth: number): HorizontalPosition {
  if (x <= pictureWidth * WIDTH_OF_LABEL) return HorizontalPosition.RIGHT;
  if (x <= pictureWidth * 0.5) return HorizontalPosition.LEFT;
  return x < pictureWidth * (1 - WIDTH_OF_LABEL) ? HorizontalPosition.RIGHT : HorizontalPosition.LEFT;
}
