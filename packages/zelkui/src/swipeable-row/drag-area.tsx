import { useMemo } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { type DragAreaProps, opensAt, SLACK, within } from './dragging';

/** Tells what is dragged sideways in here. */
export function DragArea({ way, start, onTouch, onDrag, onRelease, style, children }: DragAreaProps) {
  const touch = useEvent(onTouch);
  const move = useEvent((translation: number) => onDrag(within(start + way * translation)));
  const release = useEvent((translation: number, velocity: number) =>
    onRelease(opensAt(within(start + way * translation), way * velocity)),
  );
  const drag = useMemo(
    () =>
      Gesture.Pan()
        .runOnJS(true)
        .activeOffsetX([-SLACK, SLACK])
        .onBegin(touch)
        .onUpdate(({ translationX }) => move(translationX))
        .onEnd(({ translationX, velocityX }) => release(translationX, velocityX)),
    [],
  );
  return (
    <GestureDetector gesture={drag}>
      <View style={style}>{children}</View>
    </GestureDetector>
  );
}
