import type { ServedState } from '#/wire/src/search';
import { US_STATES } from '#/wire/src/states';

/** No clinician is licensed there. */
const WITHOUT_CLINICIANS = ['AK', 'HI'];

/** States in which the service treats. */
export const servedStates: ServedState[] = US_STATES.filter(({ value }) => !WITHOUT_CLINICIANS.includes(value)).map(
  ({ value, display }) => ({ code: value, name: display }),
);

export function isServed(code: string | undefined): boolean {
  return servedStates.some((state) => state.code === code);
}
