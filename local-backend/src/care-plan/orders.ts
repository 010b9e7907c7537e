import type { Chat } from '../chats/chat';
import { WHO_CHOOSES } from '../clinician/lines';
import type { MedicationCode } from '../conditions/catalogue/medications';
import type { ExaminationCode, LabCode } from '../conditions/catalogue/tests';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import type { ConditionCode } from '../interviews/conditions';
import type { KeptCarePlan, Task } from './care-plans';
import { signedIn, startPlan } from './start-plan';

interface Orders {
  medication?: MedicationCode;
  /** The test that confirms it. */
  lab?: LabCode;
  imaging?: ExaminationCode;
  specialist?: string;
}

/** What a condition calls for beyond care at home. Most need nothing more. */
export const ORDERS: Partial<Record<ConditionCode, Orders>> = {
  covid_19: { lab: 'covid_swab' },
  flu: { lab: 'flu_swab' },
  lyme_disease: { lab: 'lyme_antibodies' },
  migraine: { medication: 'sumatriptan' },
  mononucleosis: { lab: 'mono_spot' },
  pneumonia: { medication: 'azithromycin', imaging: 'chest_x_ray' },
  pregnancy: { lab: 'pregnancy_test', specialist: 'Obstetrician or midwife' },
  sciatica: { specialist: 'Physical therapist' },
  strep_throat: { medication: 'amoxicillin', lab: 'strep_swab' },
  stress: { specialist: 'Therapist' },
  swimmers_ear: { medication: 'ear_drops' },
  urinary_tract_infection: { medication: 'nitrofurantoin', lab: 'urine_test' },
};

export type NewTask = Pick<Task, 'subject' | 'details' | 'tags'>;

export const ASK_WHICH: NewTask = {
  subject: 'Ask which medicine is right',
  details: WHO_CHOOSES,
  tags: ['Medication'],
};

export const ANSWER_FIRST: NewTask = {
  subject: 'Answer the question in your visit’s chat',
  details: 'Then we know which medicine is right, or who can tell.',
  tags: ['Medication'],
};

/** A task that is still open isn't added again. */
export function addTasks(plan: KeptCarePlan, tasks: NewTask[]): void {
  const open = plan.tasks.filter(({ isDone }) => !isDone).map(({ subject }) => subject);
  const added = tasks.filter(({ subject }) => !open.includes(subject));
  plan.tasks.push(...added.map((task) => ({ ...task, id: newId('task'), at: clock.now() })));
}

/** Once, however often it is asked for. */
export function referTo(chat: Chat, specialist: string, details: string): void {
  const plan = startPlan(chat);
  chat.carePlanStatus = plan.status;
  if (plan.referrals.some((one) => one.specialist === specialist)) return;
  plan.referrals.push({ ...signedIn(chat, 'referral'), specialist });
  addTasks(plan, [{ subject: `See a specialist: ${lowerFirst(specialist)}`, details, tags: ['Visits'] }]);
}

export function lowerFirst(name: string): string {
  return name.charAt(0).toLowerCase() + name.slice(1);
}
