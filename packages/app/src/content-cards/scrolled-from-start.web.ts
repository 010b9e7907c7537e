import type { NativeScrollEvent } from 'react-native';

/** Right to left, a browser counts down from zero. */
export function scrolledFromStart({ contentOffset }: NativeScrollEvent): number {
  return Math.abs(contentOffset.x);
}
