import { useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardMetrics, View } from 'react-native';

interface KeyboardSpacerProps {
  /** Added to the keyboard's height while it is shown. */
  topSpacing?: number;
}

/** Stands last in a column and keeps the rest of it above the keyboard. */
export function KeyboardSpacer({ topSpacing = 0 }: KeyboardSpacerProps) {
  const ref = useRef<View>(null);
  const [height, setHeight] = useState(0);

  useEffect(() => {
    const follow = (keyboard: KeyboardMetrics | undefined) => {
      if (!keyboard) return setHeight(0);
      // Where the system has already made the window smaller there is nothing left to cover.
      // `measureInWindow` leaves out the status bar on an Android phone whose app reaches under it.
      ref.current?.measure((_x, _y, _width, ownHeight, _left, top) => {
        const covered = top + ownHeight - keyboard.screenY;
        setHeight(covered > 0 ? Math.max(0, covered + topSpacing) : 0);
      });
    };
    if (Keyboard.isVisible()) follow(Keyboard.metrics());

    // Only iOS tells before the keyboard moves, and a spacer that is drawn during the movement has missed that.
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', (event) => {
        Keyboard.scheduleLayoutAnimation(event);
        follow(event.endCoordinates);
      }),
      Keyboard.addListener('keyboardWillHide', (event) => {
        Keyboard.scheduleLayoutAnimation(event);
        follow(undefined);
      }),
      Keyboard.addListener('keyboardDidShow', (event) => follow(event.endCoordinates)),
      Keyboard.addListener('keyboardDidHide', () => follow(undefined)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [topSpacing]);

  return <View ref={ref} collapsable={false} style={{ height }} />;
}
