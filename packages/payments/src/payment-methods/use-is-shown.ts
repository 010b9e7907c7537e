import { type RefObject, useEffect, useRef } from 'react';

/** False once the component has gone: a card that is stored after that is in the list, but leads nowhere. */
export function useIsShown(): RefObject<boolean> {
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return isShown;
}
