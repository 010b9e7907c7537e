import { reasonsForCare } from '../catalogue/reasons-for-care';
import type { Chat } from '../chats/chat';
import { isAboutChild } from '../clinician/about-child';
import { type MedicationCode, medications } from '../conditions/catalogue/medications';
import { type ExaminationCode, examinations, type LabCode, labs } from '../conditions/catalogue/tests';
import type { ConditionProfile } from '../conditions/condition-profile';
import { foundConditions } from '../conditions/found-conditions';
import { hasProfile, profiles } from '../conditions/profiles';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { type ConditionCode, conditionNames } from '../interviews/conditions';
import { pharmacyOf } from '../prescribing/own-pharmacies';
import { patientIn } from '../prescribing/patient-in-chat';
import { prescriptionFor } from '../prescribing/prescription-for';
import { type KeptCarePlan, orderLabs, PICK_UP, type Task } from './care-plans';
import { startPlan } from './start-plan';

const DAY = 24 * 60 * 60 * 1000;

/**
 * The clinician orders what the condition calls for, by its profile. Where nothing was found she orders nothing, and only
 * says how to go on. Says whether that changed anything: the same visit may come to this twice. A later visit's notes and
 * prescriptions take the place of the former ones.
 */
export function writeCarePlan(chat: Chat): boolean {
  const code = diagnosisOf(chat);
  const profile: ConditionProfile | undefined = code && profiles[code];
  const plan = startPlan(chat);
  const text = code && profile ? noteOn(profile, conditionNames[code]) : WITHOUT_FINDING;
  const { medication, lab, imaging, specialist } = (code && ORDERS[code]) ?? {};
  const medicine = medication && medications[medication].medsFields.name;
  const dose = medicine ? prescriptionFor(patientIn(chat), medicine) : undefined;
  // An allergy may come up after the prescription was written.
  const isWrong = !dose && plan.prescriptions.some((one) => one.name === medicine && !one.isReplaced);
  if (!isWrong && plan.notes.some((note) => note.text === text && !note.isReplaced)) return false;

  const at = clock.now();
  for (const former of plan.notes) former.isReplaced = true;
  if (isWrong) plan.tasks = plan.tasks.filter(({ subject, isDone }) => isDone || subject !== PICK_UP);
  plan.notes.push({ id: newId('note'), at, text });
  chat.carePlanStatus = plan.status;
  // Whoever has only asked something goes on taking what was prescribed before.
  if (!code || !profile) return true;
  for (const former of plan.prescriptions) former.isReplaced = true;
  const orders: NewTask[] = [];

  if (profile.isUrgent) {
    orders.push({ subject: 'Go to an emergency room now', details: profile.summary, tags: ['Visits'] });
  }
  if (medication && medicine) {
    const pharmacy = pharmacyOf(chat.ownerId);
    const prescription = { id: newId('prescription'), at, code: medication, name: medicine, pharmacy };
    if (dose) plan.prescriptions.push({ ...prescription, ...dose });
    orders.push(dose ? { ...TO_PICK_UP, details: `Bring a photo ID for your ${medicine}.` } : TO_TALK_OVER);
  }
  if (lab && !plan.labs.some((one) => one.code === lab && !one.resultAt)) {
    const { name = lab, detailed_description: about = '' } = labs[lab].fields ?? {};
    orderLabs(plan, [{ code: lab, name, about }], isAboutChild(chat) ? 'Children’s Lab' : 'Quest');
    orders.push({ subject: 'Have the tests done', details: `- ${name}`, tags: ['Tests'] });
  }
  if (imaging) {
    const [, name, about] = examinations[imaging];
    plan.imagings.push({ id: newId('imaging'), at, name });
    orders.push({ subject: `Book the ${lowerFirst(name)}`, details: about, tags: ['Tests'] });
  }
  if (specialist) referTo(chat, specialist, profile.more);
  const { course } = profile;
  if (course) orders.push({ subject: 'Care at home', details: course.treatment, tags: ['At home'] });
  addTasks(plan, orders);
  plan.followUp = { at: at + followUpAfter(profile) * DAY, intentId: intentOf(chat) };
  return true;
}

/** Once, however often it is asked for. */
export function referTo(chat: Chat, specialist: string, details: string): void {
  const plan = startPlan(chat);
  chat.carePlanStatus = plan.status;
  if (!plan.referrals.some((one) => one.specialist === specialist)) {
    plan.referrals.push({ id: newId('referral'), at: clock.now(), specialist });
  }
  addTasks(plan, [{ subject: `See a specialist: ${lowerFirst(specialist)}`, details, tags: ['Visits'] }]);
}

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
};

const TO_PICK_UP = { subject: PICK_UP, tags: ['Medication'] };

const TO_TALK_OVER = {
  subject: 'Ask a clinician which medication is right',
  details: 'The usual one isn’t right for everybody. Talk to us again, or see somebody in person today.',
  tags: ['Medication'],
};

type NewTask = Pick<Task, 'subject' | 'details' | 'tags'>;

/** Nobody is asked twice for what they still have to do. */
export function addTasks(plan: KeptCarePlan, tasks: NewTask[]): void {
  const open = plan.tasks.filter(({ isDone }) => !isDone).map(({ subject }) => subject);
  const added = tasks.filter(({ subject }) => !open.includes(subject));
  plan.tasks.push(...added.map((task) => ({ ...task, id: newId('task'), at: clock.now() })));
}

const WITHOUT_FINDING =
  'Thank you for talking with me today. Talk to a clinician again if anything changes, or if a question comes to mind.';

/** What she has told the member, or else what the results name first. Many visits end without either. */
export function diagnosisOf(chat: Chat): ConditionCode | undefined {
  const told = chat.messages.findLast(({ type }) => type === 'doctor_diagnosis')?.data?.value;
  const candidates: string[] = [...(Array.isArray(told) ? told : []), ...foundConditions(chat)].map(({ id }) => id);
  return candidates.find(hasProfile);
}

function noteOn({ summary, course }: ConditionProfile, name: string): string {
  const warnings = course?.warnings.map((warning) => `- ${warning}`) ?? [];
  const watched = warnings.length ? ['Get care right away for any of these:', warnings.join('\n')] : [];
  return [`**${name}**`, summary, course?.recovery.text, ...watched].filter(Boolean).join('\n\n');
}

/** In days. */
function followUpAfter({ isUrgent, course }: ConditionProfile): number {
  if (isUrgent || !course) return 3;
  const slowest = course.recovery.takes?.at(-1);
  if (slowest === 'hours' || slowest === 'days') return 7;
  return slowest === 'weeks' ? 21 : 42;
}

function intentOf({ intents, subject }: Chat): string | undefined {
  const id = intents?.[0]?.id ?? reasonsForCare.find(({ code }) => code === subject)?.id;
  return id === undefined ? undefined : String(id);
}

function lowerFirst(name: string): string {
  return name.charAt(0).toLowerCase() + name.slice(1);
}
