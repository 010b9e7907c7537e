import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

/**
 * Has a phone's screen reader say a text when it appears and when it changes, however often its view is drawn. Browsers
 * say what has the role "alert" by themselves, and hear nothing of this.
 */
export function useAnnouncement(text: string | false | undefined): void {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}
