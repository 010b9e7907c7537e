import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  selectionAsync,
} from 'expo-haptics';
import type { HapticFeedback, Haptics } from './types';

const triggers: Record<HapticFeedback, () => Promise<void>> = {
  selection: () => selectionAsync(),
  impactLight: () => impactAsync(ImpactFeedbackStyle.Light),
  impactMedium: () => impactAsync(ImpactFeedbackStyle.Medium),
  notificationSuccess: () => notificationAsync(NotificationFeedbackType.Success),
  notificationWarning: () => notificationAsync(NotificationFeedbackType.Warning),
  notificationError: () => notificationAsync(NotificationFeedbackType.Error),
};

export const haptics: Haptics = {
  trigger(feedback) {
    // A device that can't vibrate is no failure of the press that asked for it.
    triggers[feedback]().catch(() => undefined);
  },
};
