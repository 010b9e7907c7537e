import type { AccessibilityProps } from 'react-native';

/** For a view whose value goes up and down: screen readers do that by gestures of their own. */
export function adjustable(adjust: (by: 1 | -1) => void): AccessibilityProps {
  return {
    accessible: true,
    accessibilityRole: 'adjustable',
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }) => adjust(nativeEvent.actionName === 'increment' ? 1 : -1),
  };
}
