import { drugs } from '../../catalogue/drugs';
import { matching, plain } from '../../catalogue/matching';
import type { ReasonForCare } from '../../catalogue/reasons-for-care';
import { complaintIn } from '../../interviews/urgent-care';

/** By the words of their names. "My throat hurts" has none of them, and is understood as the interviewer does. */
export function findReasons(reasons: ReasonForCare[], typed = ''): ReasonForCare[] {
  const named = matching(reasons, typed);
  const found = named.length ? named : reasons.filter(({ code }) => code === (errandIn(typed) ?? complaintIn(typed)));
  const medication = medicationIn(typed);
  return found.map((reason) =>
    medication && reason.code === 'prescription_refill' ? { ...reason, name: `${reason.name}: ${medication}` } : reason,
  );
}

/** "My prescription should go to another pharmacy" */
function errandIn(typed: string): string | undefined {
  if (/pharmac|farmacia/i.test(typed)) return 'change_pharmacy';
  return /refill|renew|resurt|renov/i.test(typed) ? 'prescription_refill' : undefined;
}

/** Whoever types its name reads it in the result, "Prescription refill: Lisinopril", and isn't asked for it again. */
function medicationIn(typed: string): string | undefined {
  const words = plain(typed).split(' ');
  const meant = new Set(words.flatMap((word) => (word.length > 3 ? matching(drugs, word) : [])));
  const [drug] = meant;
  return meant.size === 1 ? drug?.name : undefined;
}
