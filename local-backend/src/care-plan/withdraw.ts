/*
 * Takes prescriptions out of a plan in place: they stay in its list but count as replaced, and
 * tasks and advice follow suit.
 */
import { WHO_CHOOSES } from '../clinician/lines';
import { type KeptCarePlan, PICK_UP, type Prescription } from './care-plans';
import { ASK_WHICH, addTasks } from './orders';

/** No pharmacy gets it any more, and the plan names it no more. */
export function withdraw(plan: KeptCarePlan, prescriptions: Prescription[]): void {
  for (const prescription of prescriptions) prescription.isReplaced = true;
  const names = prescriptions.map(({ name }) => name);
  // Relies on the marks just set. While another prescription still counts, its pick-up task stays;
  // a finished one stays regardless.
  if (plan.prescriptions.every(({ isReplaced }) => isReplaced)) {
    plan.tasks = plan.tasks.filter(({ subject, isDone }) => isDone || subject !== PICK_UP);
  }
  addTasks(plan, [ASK_WHICH]);
  for (const note of plan.notes) {
    note.advice = note.advice.map((one) =>
      one.medicine && names.includes(one.medicine) ? { title: one.title, texts: [WHO_CHOOSES] } : one,
    );
  }
}
