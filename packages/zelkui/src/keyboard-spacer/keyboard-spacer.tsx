import { useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform, View } from 'react-native';

interface KeyboardSpacerProps {
  /** Added to the keyboard's height while it is shown. */
  topSpacing?: number;
}

/** iOS tells before the keyboard moves, Android only after it has. */
const EVENTS =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Stands last in a column and keeps the rest of it above the keyboard. */
export function KeyboardSpacer({ topSpacing = 0 }: KeyboardSpacerProps) {
  const ref = useRef<View>(null);
  const [height, setHeight] = useState(0);

  useEffect(() => {
    const show = (event: KeyboardEvent) => {
      // Where the system has already made the window smaller there is nothing left to cover.
      ref.current?.measureInWindow((_x, top, _width, ownHeight) => {
        const covered = top + ownHeight - event.endCoordinates.screenY;
        Keyboard.scheduleLayoutAnimation(event);
        setHeight(covered > 0 ? Math.max(0, covered + topSpacing) : 0);
      });
    };
    const hide = (event: KeyboardEvent) => {
      Keyboard.scheduleLayoutAnimation(event);
      setHeight(0);
    };
    const subscriptions = [Keyboard.addListener(EVENTS[0], show), Keyboard.addListener(EVENTS[1], hide)];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [topSpacing]);

  return <View ref={ref} collapsable={false} style={{ height }} />;
}
