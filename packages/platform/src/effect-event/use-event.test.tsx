/*
 * Renders a memoized component that subscribes a `useEvent` function once, then changes its props,
 * to show that the old subscription hears the new ones.
 */
import { render } from '@testing-library/react-native';
import { memo, useEffect } from 'react';
import { useEvent } from './use-event';

const Clock = memo(function Clock({ time, tell }: { time: string; tell: (time: string) => void }) {
  const onTick = useEvent(() => tell(time));
  useEffect(() => {
    const timer = setInterval(onTick, 1000);
    // With no dependencies the timer keeps the function of the first render, so "second" can only
    // come through `useEvent`.
    return () => clearInterval(timer);
  }, []);
  return null;
});

test('what subscribed once calls the newest function, also in a component that is wrapped', async () => {
  jest.useFakeTimers();
  const tell = jest.fn();
  const { rerender } = await render(<Clock time="first" tell={tell} />);
  jest.advanceTimersByTime(1000);
  await rerender(<Clock time="second" tell={tell} />);
  jest.advanceTimersByTime(1000);
  expect(tell.mock.calls).toEqual([['first'], ['second']]);
});
