import { type RefObject, useEffect, useRef, useState } from 'react';
import type { FlatList, ScrollViewProps } from 'react-native';

/** Nearer to the end than this, there is nothing left to scroll to. */
const NEAR_END = 20;

/** Whether a list has more below than is seen, with the listeners by which the list says so. */
export function useScrollToEnd<Row>(list: RefObject<FlatList<Row> | null>, isEnabled: boolean, resultCount: number) {
  const [hasMoreBelow, setHasMoreBelow] = useState(false);
  const heights = useRef({ visible: 0, content: 0 });

  useEffect(() => {
    if (!isEnabled) return;
    list.current?.scrollToOffset({ offset: 0, animated: false });
    const { visible, content } = heights.current;
    setHasMoreBelow(resultCount > 0 && content > visible);
  }, [list, isEnabled, resultCount]);

  const measure = (changed: Partial<typeof heights.current>) => {
    const { visible, content } = Object.assign(heights.current, changed);
    setHasMoreBelow(content > visible);
  };
  const listeners: ScrollViewProps = {
    scrollEventThrottle: 16,
    onLayout: ({ nativeEvent }) => measure({ visible: nativeEvent.layout.height }),
    onContentSizeChange: (_width, content) => measure({ content }),
    onScroll: ({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
      setHasMoreBelow(contentSize.height - contentOffset.y - layoutMeasurement.height > NEAR_END),
  };
  return { hasMoreBelow: isEnabled && hasMoreBelow, listeners: isEnabled ? listeners : {} };
}
