/*
 * Lays a failed state over the whole parent by absolute positioning and passes the retry on to the
 * caller, which does the reloading.
 */
import { StyleSheet } from 'react-native';
import { Color } from '#/zelkui/src/color';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { View } from '#/zelkui/src/view/view';

/** Covers a page that did not load. */
export function LoadFailure({ onRetry }: { onRetry: () => void }) {
  return (
    <View backgroundColor={Color.BackgroundNotChat} style={StyleSheet.absoluteFill}>
      <FailedState onRetry={onRetry} />
    </View>
  );
}
