import { drugs } from './drugs';
import type { ReasonForCare } from './reasons-for-care';
import { inPlainLetters, OF_ANY_ILLNESS, searchAsTyped, suggestFor } from './search';

/** By name while somebody types, and else by what their sentence is about. */
export function findReasons(reasons: ReasonForCare[], typed = ''): ReasonForCare[] {
  const known = reasons.map((reason) =>
    isRefill(reason) ? { ...reason, alsoKnownAs: `${reason.alsoKnownAs} ${MEDICINES}` } : reason,
  );
  const named = searchAsTyped(known, typed);
  const found = named.length ? named : reasonsIn(known, typed);
  const [medication] = suggestFor(drugs, typed);
  // A medicine that was typed stands in the result, "Prescription refill: Lisinopril", and isn't asked for again.
  return found.map((reason) =>
    medication && isRefill(reason) ? { ...reason, name: `${reason.name}: ${medication.name}` } : reason,
  );
}

/** What a whole sentence may be about, the best first. */
export function reasonsIn(reasons: ReasonForCare[], words: string, leastKnown?: number): ReasonForCare[] {
  return suggestFor(reasons, inPlainLetters(words).replace(OF_ANY_ILLNESS, ''), leastKnown);
}

const isRefill = ({ code }: ReasonForCare) => code === 'prescription_refill';

/** The name of one is most often typed into a search by somebody who needs more of it. */
const MEDICINES = drugs.map(({ name, alsoKnownAs }) => `${name} ${alsoKnownAs}`).join(' ');
