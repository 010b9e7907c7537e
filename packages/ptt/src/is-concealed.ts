import type { PttParams } from './ptt-params';

export type Severity = Pick<PttParams, 'isAlpha' | 'isSevere'>;

/** A severe condition that is merely worth ruling out is neither named nor shown with the results that would prove it. */
export function isConcealed({ isAlpha, isSevere }: Severity): boolean {
  return Boolean(isAlpha && isSevere);
}
