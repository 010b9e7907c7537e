import { useDeferredValue } from 'react';

/** True until the component has been drawn once. Leaving out what is not in view meanwhile opens a screen sooner. */
export function useIsFirstRender(): boolean {
  return useDeferredValue(false, true);
}
