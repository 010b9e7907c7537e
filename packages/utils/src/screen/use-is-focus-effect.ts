import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

export interface FocusHandlers {
  onDidFocus?: () => void;
  /** Also runs when the screen goes away. */
  onDidBlur?: () => void;
  /** The handlers are taken anew only when one of these changes. */
  dependencies?: unknown[];
}

export function useIsFocusEffect({ onDidFocus, onDidBlur, dependencies = [] }: FocusHandlers): void {
  useFocusEffect(
    useCallback(
      () => {
        onDidFocus?.();
        return () => onDidBlur?.();
      },
      // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them.
      dependencies,
    ),
  );
}
