import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { focusInside } from '../touchable/focus-inside';
import { type DragAreaProps, opensAt, within } from './dragging';
import { followPointer } from './follow-pointer';

/** A browser draws rows much faster that listen to the pointer by themselves, without the gesture library. */
export function DragArea({ way, start, onTouch, onDrag, onRelease, style, children }: DragAreaProps) {
  const touch = useEvent(onTouch);
  const move = useEvent((distance: number) => onDrag(within(start + way * distance)));
  const release = useEvent((distance: number, speed: number) =>
    onRelease(opensAt(within(start + way * distance), way * speed)),
  );
  const listen = useCallback(
    (area: unknown) => (area instanceof HTMLElement ? followPointer(area, { touch, move, release }) : undefined),
    [],
  );
  return (
    <View ref={listen} style={[style, styles.area]} {...focusInside}>
      {children}
    </View>
  );
}

/**
 * The browser scrolls the list up and down, and leaves to the row what goes sideways. What is merely hidden it would scroll
 * into view for the keyboard's focus, and the row would stay half open.
 */
const styles = StyleSheet.create({ area: { touchAction: 'pan-y', userSelect: 'none', overflow: 'clip' } as object });
