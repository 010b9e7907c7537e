import { AccessibilityInfo } from 'react-native';

/** Has a screen reader say what no text of the screen does. */
export function say(text: string): void {
  AccessibilityInfo.announceForAccessibility(text);
}
