import { useNavigation } from '@react-navigation/core';
import { useRef } from 'react';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';

export type RunAction = (action: () => void | Promise<void>) => Promise<void>;

/**
 * Runs what a press on a step does, under the busy overlay. The overlay comes up late, so presses are also ignored while
 * an action runs and once the step has been left: a double tap saves once.
 */
export function useStepAction({ showActivity, hideActivity }: ComponentWithActivityProps): RunAction {
  const navigation = useNavigation();
  const isRunning = useRef(false);
  return async (action) => {
    if (isRunning.current || !navigation.isFocused()) return;
    isRunning.current = true;
    showActivity();
    try {
      await action();
    } finally {
      isRunning.current = false;
      hideActivity();
    }
  };
}
