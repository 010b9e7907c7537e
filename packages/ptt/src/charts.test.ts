import { calculateLocations, isOnScale } from './pages/recovery/time-scale';
import { calcSelectedXYShift } from './pages/treatment/calc-selected-xy-shift';

const near = (value: number) => expect.closeTo(value, 2);

test.each([
  [[100], 0, 0, 10],
  [[50, 30, 20], 0, 10, 0],
  [[50, 30, 20], 1, -8.09, 5.88],
  [[], 0, 0, 0],
])('of the shares %j, slice %i moves out through its middle', (shares, selected, x, y) => {
  expect(calcSelectedXYShift(shares, selected, 100)).toEqual({ x: near(x), y: near(y) });
});

test.each([
  [[1, 2], 0.2, 0.4],
  [[3, 1, 2], 0.2, 0.6],
  [[2], 0.3, 0.5],
  [[0], 0, 0.1],
  [[8], 0.9, 1],
])('the recovery range %j is coloured from %d to %d', (range, from, to) => {
  expect(calculateLocations(range)).toEqual([near(from), near(to)]);
});

test('only an empty range and those that begin with 6 or 7 have no timeline', () => {
  expect([[], [6], [7, 1], [0], [5], [8]].map(isOnScale)).toEqual([false, false, false, true, true, true]);
});
