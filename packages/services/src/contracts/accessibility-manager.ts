import type { View } from 'react-native';

/** Implemented in `app/src/services/device/accessibility-manager`. */
export interface AccessibilityManager {
  /** Asks the phone whether a screen reader is on. */
  refresh(): Promise<void>;
  /** Moves a screen reader to the view and has it read the text; does nothing without one. */
  readLoadIfNeeded(text: string, view: View | null): void;
}
