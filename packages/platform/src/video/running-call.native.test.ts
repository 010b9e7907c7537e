import { Platform } from 'react-native';
import calls from 'react-native-incall-manager';
import { runningCall } from './running-call.native';

const mockStart = jest.fn();
jest.mock('expo', () => ({ requireOptionalNativeModule: () => ({ start: () => mockStart(), stop() {} }) }));
jest.mock('react-native', () => ({
  Platform: { OS: 'ios' },
  AppState: { addEventListener: () => ({ remove: () => {} }) },
}));
jest.mock('react-native-incall-manager', () => ({ start: jest.fn(), stop: jest.fn() }));

beforeEach(() => jest.mocked(calls.stop).mockClear());

test('an iPhone has its sound back once a call’s connection has closed, and not in the midst of the next call', () => {
  jest.useFakeTimers();
  const pass = (time: number) => {
    jest.advanceTimersByTime(time);
    return jest.mocked(calls.stop).mock.calls.length;
  };
  runningCall.start(() => {});
  runningCall.stop();
  expect(pass(500)).toBe(0);
  runningCall.start(() => {});
  expect(pass(5000)).toBe(0);
  runningCall.stop();
  expect(pass(5000)).toBe(1);
  jest.useRealTimers();
});

test('Android hears of a camera that is allowed during the call, and has its sound back at once: its timers may rest', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  runningCall.addDevice();
  expect(mockStart).not.toHaveBeenCalled();
  runningCall.start(() => {});
  runningCall.addDevice();
  expect(mockStart).toHaveBeenCalledTimes(2);
  runningCall.stop();
  expect(calls.stop).toHaveBeenCalledTimes(1);
});
