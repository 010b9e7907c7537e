export type HapticFeedback =
  'selection' | 'impactLight' | 'impactMedium' | 'notificationSuccess' | 'notificationWarning' | 'notificationError';

export interface Haptics {
  trigger(feedback: HapticFeedback): void;
}
