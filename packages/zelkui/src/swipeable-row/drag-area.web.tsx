import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { type DragAreaProps, opensAt, SLACK, within } from './dragging';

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
    <View ref={listen} style={[styles.area, style]}>
      {children}
    </View>
  );
}

interface Followers {
  touch: () => void;
  move: (distance: number) => void;
  release: (distance: number, speed: number) => void;
}

/** Gives what ends it. */
function followPointer(area: HTMLElement, { touch, move, release }: Followers): () => void {
  const listening = new AbortController();
  const options = { capture: true, signal: listening.signal };
  let from: PointerEvent | undefined;
  let last: PointerEvent | undefined;
  let speed = 0;
  let isDragged = false;

  const begin = (event: PointerEvent) => {
    from = event;
    last = event;
    speed = 0;
    isDragged = false;
    touch();
  };
  const follow = (event: PointerEvent) => {
    if (!from || !last || event.pointerId !== from.pointerId) return;
    const distance = event.clientX - from.clientX;
    if (!isDragged && Math.abs(distance) <= SLACK) return;
    if (!isDragged) area.setPointerCapture(event.pointerId);
    isDragged = true;
    speed = ((event.clientX - last.clientX) * 1000) / Math.max(1, event.timeStamp - last.timeStamp);
    last = event;
    move(distance);
  };
  const end = () => {
    if (from && last && isDragged) release(last.clientX - from.clientX, speed);
    from = undefined;
  };
  area.addEventListener('pointerdown', begin, options);
  area.addEventListener('pointermove', follow, options);
  area.addEventListener('pointerup', end, options);
  area.addEventListener('pointercancel', end, options);
  // The end of a drag with the mouse counts as a click, which would open the row's screen. A keyboard's has a count of 0.
  area.addEventListener('click', (event) => isDragged && event.detail > 0 && event.stopPropagation(), options);
  return () => listening.abort();
}

/** The browser scrolls the list up and down, and leaves to the row what goes sideways. */
const styles = StyleSheet.create({ area: { touchAction: 'pan-y', userSelect: 'none' } as object });
