import type { ComponentPropsWithRef } from 'react';
import { type GestureResponderEvent, TouchableOpacity } from 'react-native';
import { haptics } from '#/platform/src/haptics';

export interface TouchableProps extends ComponentPropsWithRef<typeof TouchableOpacity> {
  /** A tap also ticks. */
  enableHapticFeedback?: boolean;
}

const PRESSED = 0.6;

export function Touchable({ enableHapticFeedback, onPress, accessibilityState, ...rest }: TouchableProps) {
  const press = (event: GestureResponderEvent) => {
    if (enableHapticFeedback) haptics.trigger('selection');
    onPress?.(event);
  };
  return (
    <TouchableOpacity
      activeOpacity={PRESSED}
      onPress={onPress || enableHapticFeedback ? press : undefined}
      accessibilityState={accessibilityState}
      // Browsers know the state under these names alone.
      aria-busy={accessibilityState?.busy}
      aria-checked={accessibilityState?.checked}
      aria-expanded={accessibilityState?.expanded}
      aria-selected={accessibilityState?.selected}
      {...rest}
    />
  );
}
