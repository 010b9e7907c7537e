import { useRef } from 'react';
import type { ComponentWithActivityProps } from './use-activity';

/**
 * A screen's slow work behind the busy overlay, one task at a time. The overlay comes up late: without this, a double tap
 * would send twice.
 */
export function useOneTask({ showActivity, hideActivity }: ComponentWithActivityProps) {
  const isRunning = useRef(false);
  return {
    /** A screen that is left meanwhile would give its caller two outcomes. */
    isRunning,
    /** Nothing for a press that came while another task was running. */
    async run<Result>(task: () => Result | Promise<Result>): Promise<Result | undefined> {
      if (isRunning.current) return undefined;
      isRunning.current = true;
      showActivity();
      try {
        return await task();
      } finally {
        isRunning.current = false;
        hideActivity();
      }
    },
  };
}
