import { matching } from '../../catalogue/matching';
import type { ReasonForCare } from '../../catalogue/reasons-for-care';
import { complaintIn } from '../../interviews/urgent-care';

/** By the words of their names. "My throat hurts" has none of them, and is understood as the interviewer does. */
export function findReasons(reasons: ReasonForCare[], typed = ''): ReasonForCare[] {
  const named = matching(reasons, typed);
  return named.length ? named : reasons.filter(({ code }) => code === complaintIn(typed));
}
