import { AccessibilityInfo, type View } from 'react-native';
import { device } from '#/platform/src/device';
import type { AccessibilityManager } from '#/services/src/contracts/accessibility-manager';

let isScreenReaderEnabled = false;

/** Has a screen reader go on where something new appears. */
export const accessibilityManager: AccessibilityManager = {
  async refresh() {
    // A browser doesn't tell whether one is on.
    isScreenReaderEnabled = device.os !== 'web' && (await AccessibilityInfo.isScreenReaderEnabled());
  },

  readLoadIfNeeded(text: string, view: View | null) {
    if (!isScreenReaderEnabled || !view) return;
    AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
    AccessibilityInfo.announceForAccessibility(text);
  },
};
