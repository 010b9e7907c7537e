import { drugs } from './drugs';
import type { ReasonForCare } from './reasons-for-care';
import { searchAsTyped, suggestFor } from './search';

/** By name while somebody types, and else by what their sentence is about. */
export function findReasons(reasons: ReasonForCare[], typed = ''): ReasonForCare[] {
  const named = searchAsTyped(reasons, typed);
  const found = named.length ? named : suggestFor(reasons, typed);
  const [medication] = suggestFor(drugs, typed);
  // A medicine that was typed stands in the result, "Prescription refill: Lisinopril", and isn't asked for again.
  return found.map((reason) =>
    medication && reason.code === 'prescription_refill'
      ? { ...reason, name: `${reason.name}: ${medication.name}` }
      : reason,
  );
}
