import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { renderScreen } from '#/testing/src/render';
import { dayjs } from '../dates/dayjs';
import { useWhenSeen } from './use-when-seen';

const HOUR = 60 * 60 * 1000;

const load = jest.fn();

function Today() {
  useWhenSeen(load);
  return <Text>{dayjs().format('D MMMM')}</Text>;
}

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 10, 22) });
  load.mockClear();
  await renderScreen(<Today />);
});
afterEach(() => jest.useRealTimers());

const pass = (hours: number) => act(() => jest.advanceTimersByTime(hours * HOUR));

test('what stays in sight over midnight is loaded and drawn anew, once', async () => {
  await pass(1.5);
  expect(load).toHaveBeenCalledTimes(1);
  await pass(1.5);
  expect(screen.getByText('11 March')).toBeOnTheScreen();
  expect(load).toHaveBeenCalledTimes(2);
});

test('a device that has slept over midnight notices soon after it wakes', async () => {
  jest.setSystemTime(new Date(2026, 2, 11, 7));
  await pass(1 / 30);
  expect(screen.getByText('11 March')).toBeOnTheScreen();
  expect(load).toHaveBeenCalledTimes(2);
});

test('an app in the background loads nothing until somebody comes back', async () => {
  await act(() => fakeAppState.change('background'));
  await pass(12);
  expect(load).toHaveBeenCalledTimes(1);
  await act(() => fakeAppState.change('active'));
  await pass(1);
  expect(screen.getByText('11 March')).toBeOnTheScreen();
  expect(load).toHaveBeenCalledTimes(2);
});
