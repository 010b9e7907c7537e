import { LabSearchModelDefaultImplementation } from './lab-search-model';

test.each([
  [
    'an open map',
    true,
    [
      [10, 0, true],
      [-25, -25, true],
      [-26, 0, false],
    ],
  ],
  [
    'a closed map',
    false,
    [
      [-10, 0, false],
      [25, 25, false],
      [26, 0, true],
    ],
  ],
] as const)('the panel below %s follows the finger until the map changes', (_, isOpen, moves) => {
  const model = new LabSearchModelDefaultImplementation();
  expect(model.followDrag(10)).toBe(0);
  model.toggleMap(true);
  model.toggleMap(isOpen);
  for (const [dy, offset, showMap] of moves) {
    expect([model.followDrag(dy), model.showMap]).toEqual([offset, showMap]);
  }
});
