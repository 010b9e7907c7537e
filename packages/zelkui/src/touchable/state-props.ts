import type { AccessibilityProps } from 'react-native';

/** Phones read a control's state from `accessibilityState`. */
export function stateProps({ accessibilityState }: AccessibilityProps): AccessibilityProps {
  return { accessibilityState };
}
