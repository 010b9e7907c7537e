import { toBuildNumber } from './app';

test('a later version has a higher number', () => {
  const numbers = ['1.0.0', '1.0.1', '1.0.10', '1.2.3', '1.10.0', '2.0.0'].map(toBuildNumber);
  expect(numbers).toEqual([1000000, 1000001, 1000010, 1002003, 1010000, 2000000]);
});

test.each(['1.2', '1.2.3.4', '1.2.3-beta', '1.2.1000', ''])('no build has the version "%s"', (version) => {
  expect(() => toBuildNumber(version)).toThrow('three numbers');
});
