import { act, renderHook } from '@testing-library/react-native';
import { BusyIndicatorMessage, type CanvasItem } from '../chat-canvas/canvas-item';
import { useFollowNewest } from './use-follow-newest';

const row = (runtimeId: string): CanvasItem => ({ ...BusyIndicatorMessage, runtimeId });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['has moved the list before it is known', false, [0]],
  ['comes while the member has scrolled up', true, []],
])('a new row that %s', (_, hasTouched, shown) => {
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
