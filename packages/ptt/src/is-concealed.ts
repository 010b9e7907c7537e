import type { Severity } from './ptt-params';

/** A severe condition that is merely worth ruling out is neither named nor shown with the results that would prove it. */
export function isConcealed({ isAlpha, isSevere }: Severity): boolean {
  return Boolean(isAlpha && isSevere);
}
