import type { ScrollViewProps } from 'react-native';
import { device } from '#/platform/src/device';

export interface ScrollListeners {
  onScrollBegin?: () => void;
  onScrollEnd?: () => void;
  onMomentumScrollBegin?: () => void;
  onMomentumScrollEnd?: () => void;
}

/** What the lists of search results have in common. */
export function resultListSettings(listeners: ScrollListeners) {
  const scrolling: ScrollViewProps = {
    testID: 'search_autocompletion_list',
    keyboardShouldPersistTaps: 'always',
    keyboardDismissMode: device.os === 'ios' ? 'on-drag' : 'none',
    onScrollBeginDrag: listeners.onScrollBegin,
    onScrollEndDrag: listeners.onScrollEnd,
    onMomentumScrollBegin: listeners.onMomentumScrollBegin,
    onMomentumScrollEnd: listeners.onMomentumScrollEnd,
  };
  return { ...scrolling, initialNumToRender: 20 };
}
