import { act, renderHook } from '@testing-library/react-native';
import { BusyIndicatorMessage, type CanvasItem } from '../chat-canvas/canvas-item';
import { useFollowNewest } from './use-follow-newest';

const row = (runtimeId: string): CanvasItem => ({ ...BusyIndicatorMessage, runtimeId });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['comes into view, though it has moved the list before it is known', false, [0]],
  ['leaves the view of a member who has scrolled up', true, []],
])('a new row %s', (_, hasTouched, shown) => {
  const scrollToIndex = jest.fn();
  const list = { current: Object({ scrollToIndex }) };
  const { result, rerender } = renderHook(({ items }: { items: CanvasItem[] }) => useFollowNewest(list, items, 'ana'), {
    initialProps: { items: [row('long')] },
  });
  act(() => {
    result.current.onContentSizeChange();
    jest.advanceTimersByTime(3000);
  });
  scrollToIndex.mockClear();
  if (hasTouched) result.current.onTouchMove();
  result.current.onScroll(false);
  if (hasTouched) result.current.onTouchMove();
  rerender({ items: [row('new'), row('long')] });
  act(() => {
    result.current.onContentSizeChange();
    jest.advanceTimersByTime(3000);
  });
  expect(scrollToIndex.mock.calls.map(([{ index }]) => index)).toEqual(shown);
});
