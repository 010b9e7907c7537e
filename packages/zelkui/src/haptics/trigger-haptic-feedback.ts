/*
 * Passes a kind of haptic feedback on to the platform, with the kinds listed as constants for
 * callers.
 */
import { haptics } from '#/platform/src/haptics';
import type { HapticFeedback } from '#/platform/src/haptics/types';

/**
 * A kind added to HapticFeedback fails to compile until it is listed here.
 */
export const HapticFeedbackType = {
  selection: 'selection',
  impactLight: 'impactLight',
  impactMedium: 'impactMedium',
  notificationSuccess: 'notificationSuccess',
  notificationWarning: 'notificationWarning',
  notificationError: 'notificationError',
} as const satisfies Record<HapticFeedback, HapticFeedback>;

export function triggerHapticFeedback(kind: HapticFeedback): void {
  haptics.trigger(kind);
}
