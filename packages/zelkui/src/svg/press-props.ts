import { type GestureResponderEvent, PanResponder } from 'react-native';

/** How many points a finger may slip during a press. */
const SLIP = 10;

/** What tells a shape of the drawing library that it can be pressed. A touch that moves on or becomes a scroll is no press. */
export function pressProps(onPress: ((event: GestureResponderEvent) => void) | undefined): object {
  if (!onPress) return {};
  return PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // Android wouldn't scroll.
    onShouldBlockNativeResponder: () => false,
    onPanResponderRelease: (event, { dx, dy }) => {
      if (Math.hypot(dx, dy) < SLIP) onPress(event);
    },
  }).panHandlers;
}
