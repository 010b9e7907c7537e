import type { NativeScrollEvent } from 'react-native';
import { layoutDirection } from '#/platform/src/layout-direction';

/** How far a horizontal list has moved from its first item. Phones count from the left in both directions. */
export function scrolledFromStart({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent): number {
  return layoutDirection.isRTL() ? contentSize.width - layoutMeasurement.width - contentOffset.x : contentOffset.x;
}
