import { useRef } from 'react';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';

/** A screen's slow work, one task at a time. Meanwhile the screen is not to be left: its caller would hear of two outcomes. */
export function useOneTask({ showActivity, hideActivity }: ComponentWithActivityProps) {
  const isRunning = useRef(false);
  return {
    isRunning,
    /** Nothing for a press that came while another task was running. */
    async run<Result>(task: () => Promise<Result>): Promise<Result | undefined> {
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
