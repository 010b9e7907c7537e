import type { FlatListProps } from 'react-native';

export type ScrollingProps = Pick<FlatListProps<unknown>, 'keyboardDismissMode' | 'renderScrollComponent'>;

/** How the conversation scrolls on this platform. */
export const scrollingProps: ScrollingProps = { keyboardDismissMode: 'on-drag' };
