import type { FlatList, FlatListProps } from 'react-native';

export type ScrollingProps = Pick<FlatListProps<unknown>, 'keyboardDismissMode' | 'renderScrollComponent'>;

/** How the conversation scrolls on this platform. */
export const scrollingProps: ScrollingProps = { keyboardDismissMode: 'on-drag' };

/** Puts the row before the newest at the top of the view, so that the newest shows from its beginning. */
export function scrollToStartOfNewest<Item>(list: FlatList<Item>): void {
  list.scrollToIndex({ index: 1, viewPosition: 1, animated: false });
}
