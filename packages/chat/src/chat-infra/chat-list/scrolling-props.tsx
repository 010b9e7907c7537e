import type { FlatList, FlatListProps } from 'react-native';

export type ScrollingProps = Pick<FlatListProps<unknown>, 'keyboardDismissMode' | 'renderScrollComponent'>;

/** How the conversation scrolls on this platform. */
export const scrollingProps: ScrollingProps = { keyboardDismissMode: 'on-drag' };

/** Puts the beginning of a row at the top of the view, or shows the newest end where all from that row on fits in. */
export function scrollToStartOf<Item>(list: FlatList<Item>, index: number, animated: boolean): void {
  list.scrollToIndex({ index, viewPosition: 1, animated });
}
