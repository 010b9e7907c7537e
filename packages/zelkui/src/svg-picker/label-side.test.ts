import { HorizontalPosition } from '../horizontal-position';
import { labelSides } from './label-side';

const { LEFT, RIGHT } = HorizontalPosition;

test.each([
  [37, RIGHT],
  [38, LEFT],
  [50, LEFT],
  [51, RIGHT],
  [63, LEFT],
])('a point at %p of 100 has its label there', (x, side) => {
  expect(labelSides([{ x, y: 0 }], 100)).toEqual([side]);
});

test('in the middle, labels that would cover each other take turns', () => {
  const points = [135, 0, 33, 64, 84].map((y) => ({ x: 50, y }));
  expect(labelSides(points, 100)).toEqual([LEFT, LEFT, RIGHT, LEFT, RIGHT]);
});
