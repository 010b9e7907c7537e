import { useCallback, useEffect, useRef } from 'react';

/** Whether the component is still there, for results that mean nothing to somebody who has left the screen. */
export function useIsShown(): () => boolean {
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return useCallback(() => isShown.current, []);
}
