import { clock } from './clock';
import { resetAll } from './seeded';

beforeEach(() => {
  jest.useFakeTimers();
  resetAll();
});
afterEach(() => jest.useRealTimers());

test('a stopped clock lets nothing happen until it is advanced, and then each thing at its own time', () => {
  const happened: number[] = [];
  clock.stop();
  const start = clock.now();
  const note = () => happened.push(clock.now() - start);
  clock.after(5000, note);
  clock.after(1000, () => clock.after(1000, note));
  jest.advanceTimersByTime(60_000);
  expect(happened).toEqual([]);

  clock.advance(3000);
  expect(happened).toEqual([2000]);
  clock.run();
  jest.advanceTimersByTime(2000);
  expect(happened).toEqual([2000, 5000]);
});

test('a reset forgets what was planned', () => {
  const happen = jest.fn();
  clock.after(1000, happen);
  resetAll();
  jest.advanceTimersByTime(2000);
  expect(happen).not.toHaveBeenCalled();
});
