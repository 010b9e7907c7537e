import { act, renderHook } from '@testing-library/react-native';
import { useEffect } from 'react';
import { useFirstLoads } from './use-first-loads';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['has ended', async (end: () => void) => end()],
  ['has failed', async (_: unknown, fail: () => void) => fail()],
  ['is slow', () => jest.advanceTimersByTimeAsync(2000)],
])('a screen waits for a load that began with it, until that %s', async (_, happens) => {
  let [end, fail] = [() => {}, () => {}];
  const load = new Promise<void>((resolve, reject) => {
    [end, fail] = [resolve, reject];
  });
  const { result } = renderHook(() => {
    const [areOver, onLoad] = useFirstLoads();
    useEffect(() => onLoad(load), [onLoad]);
    return areOver;
  });
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(result.current).toBe(false);
  await act(() => happens(end, fail));
  expect(result.current).toBe(true);
});
