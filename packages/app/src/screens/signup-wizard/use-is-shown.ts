import { useCallback, useEffect, useRef } from 'react';

/** For results that mean nothing to somebody who has left the prompt: the next one must not open then. */
export function useIsShown(): () => boolean {
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return useCallback(() => isShown.current, []);
}
