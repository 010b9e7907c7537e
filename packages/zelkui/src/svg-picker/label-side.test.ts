import { HorizontalPosition } from '../horizontal-position';
import { labelSide } from './label-side';

test.each([
  [37, HorizontalPosition.RIGHT],
  [38, HorizontalPosition.LEFT],
  [50, HorizontalPosition.LEFT],
  [51, HorizontalPosition.RIGHT],
  [63, HorizontalPosition.LEFT],
])('a point at %p of 100 has its label there', (x, side) => {
  expect(labelSide(x, 100)).toBe(side);
});
