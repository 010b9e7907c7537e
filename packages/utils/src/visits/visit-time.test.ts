import { getVisitTime, readVisitStart } from './visit-time';

const START = 1_900_000_000;

test.each([
  [-60, 'ahead'],
  [-15.01, 'ahead'],
  [-15, 'now'],
  [15, 'now'],
  [15.01, 'passed'],
  [45, 'passed'],
])('%d minutes after its start, a visit’s time is %s', (minutes, time) => {
  expect(getVisitTime(readVisitStart(String(START)), START * 1000 + minutes * 60_000)).toBe(time);
});

test('without a start nobody knows', () => {
  const starts = [undefined, 0, '', 'soon'].map(readVisitStart);
  expect(starts.map((start) => getVisitTime(start, 0))).toEqual([undefined, undefined, undefined, undefined]);
});
