import { useCallback, useRef } from 'react';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';

interface Reports {
  /** For callers that may go back or elsewhere themselves, which then leaves nothing to close. */
  before?: () => void;
  /** For callers that go on from the screen below. */
  after?: () => void;
}

/** Closes a popup, drawer or sheet once, whichever of its ways out comes first, and tells the caller once. */
export function useClosing(): (reports?: Reports) => void {
  const leave = useLeaveOwnRoute();
  const isClosed = useRef(false);
  return useCallback(
    ({ before, after } = {}) => {
      if (isClosed.current) return;
      isClosed.current = true;
      try {
        before?.();
      } finally {
        leave();
      }
      after?.();
    },
    [leave],
  );
}
