import type { Pharmacy } from '#/wire/src/pharmacies';
import { reasonsForCare } from '../catalogue/reasons-for-care';
import type { Chat } from '../chats/chat';
import { type MedicationCode, medications } from '../conditions/catalogue/medications';
import { examinations, labs } from '../conditions/catalogue/tests';
import { type ConditionProfile, PRIMARY_CARE } from '../conditions/condition-profile';
import { foundConditions } from '../conditions/found-conditions';
import { hasProfile, profiles } from '../conditions/profiles';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { type ConditionCode, conditionNames } from '../interviews/conditions';
import { accountById } from '../people/accounts';
import { type KeptCarePlan, orderLabs, type Prescription, type Task } from './care-plans';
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
  if (plan.notes.some((note) => note.text === text && !note.isReplaced)) return false;

  const at = clock.now();
  for (const former of [...plan.notes, ...plan.prescriptions]) former.isReplaced = true;
  plan.notes.push({ id: newId('note'), at, text });
  chat.carePlanStatus = plan.status;
  if (!profile) return true;
  const orders: NewTask[] = [];

  const [medication] = mostTaken(profile);
  if (medication) {
    const { name } = medications[medication].medsFields;
    plan.prescriptions.push({
      id: newId('prescription'),
      at,
      code: medication,
      name,
      pharmacy: pharmacyChosenIn(chat),
      ...doses[medication],
    });
    orders.push({
      subject: 'Pick up your prescription',
      details: `Bring a photo ID for your ${name}.`,
      tags: ['Medication'],
    });
  }
  const wanted = (profile.labs ?? []).filter((lab) => !plan.labs.some((one) => one.code === lab && !one.resultAt));
  if (wanted.length) {
    const ordered = wanted.map((lab) => ({
      code: lab,
      name: labs[lab].fields?.name ?? lab,
      about: labs[lab].fields?.detailed_description ?? '',
    }));
    orderLabs(plan, ordered, isChild(chat) ? 'Children’s Lab' : 'Quest');
    orders.push({
      subject: 'Have the tests done',
      details: ordered.map(({ name }) => `- ${name}`).join('\n'),
      tags: ['Tests'],
    });
  }
  for (const examination of profile.examinations ?? []) {
    const [kind, name, about] = examinations[examination];
    if (kind !== 'imaging') continue;
    plan.imagings.push({ id: newId('imaging'), at, name });
    orders.push({ subject: `Book the ${lowerFirst(name)}`, details: about, tags: ['Tests'] });
  }
  const specialist = profile.specialists.find((one) => one !== PRIMARY_CARE);
  if (specialist) {
    plan.referrals.push({ id: newId('referral'), at, specialist });
    orders.push({ subject: `See a specialist: ${lowerFirst(specialist)}`, details: profile.more, tags: ['Visits'] });
  }
  const { course } = profile;
  if (course) orders.push({ subject: 'Care at home', details: course.treatment, tags: ['At home'] });
  addTasks(plan, orders);
  plan.followUp = { at: at + followUpAfter(profile) * DAY, intentId: intentOf(chat) };
  return true;
}

/** She has asked for it, and said that the prescription goes there. */
function pharmacyChosenIn({ messages }: Chat): Prescription['pharmacy'] {
  const chosen = messages.findLast(({ data }) => 'StoreName' in Object(data?.value));
  if (!chosen) return undefined;
  const {
    StoreName: name,
    Address1: line1,
    City: city,
    State: state,
    ZipCode: zipCode,
  }: Pharmacy = Object(chosen.data?.value);
  return { name, line1, city, state, zipCode };
}

type NewTask = Pick<Task, 'subject' | 'details' | 'tags'>;

/** Nobody is asked twice for what they still have to do. */
export function addTasks(plan: KeptCarePlan, tasks: NewTask[]): void {
  const open = plan.tasks.filter(({ isDone }) => !isDone).map(({ subject }) => subject);
  const added = tasks.filter(({ subject }) => !open.includes(subject));
  plan.tasks.push(...added.map((task) => ({ ...task, id: newId('task'), at: clock.now() })));
}

const WITHOUT_FINDING =
  'Thank you for talking with me today. Please write here if anything changes, or if a question comes to mind.';

/** What she has told the member, or else what the results name first. Many visits end without either. */
function diagnosisOf(chat: Chat): ConditionCode | undefined {
  const told = chat.messages.findLast(({ type }) => type === 'doctor_diagnosis')?.data?.value;
  const candidates: string[] = [...(Array.isArray(told) ? told : []), ...foundConditions(chat)].map(({ id }) => id);
  return candidates.find(hasProfile);
}

function noteOn({ summary, course }: ConditionProfile, name: string): string {
  const warnings = course?.warnings.map((warning) => `- ${warning}`) ?? [];
  const watched = warnings.length ? ['Get care right away for any of these:', warnings.join('\n')] : [];
  return [`**${name}**`, summary, course?.recovery.text, ...watched].filter(Boolean).join('\n\n');
}

/** How the medications that need a prescription are taken. */
const doses = {
  albuterol: {
    dosage: '90 mcg',
    quantity: '1 inhaler',
    instructions: 'Two puffs when you wheeze, at most every four hours.',
  },
  amoxicillin: { dosage: '500 mg', quantity: '20 capsules', instructions: 'One capsule twice a day for ten days.' },
  azithromycin: {
    dosage: '250 mg',
    quantity: '6 tablets',
    instructions: 'Two tablets today, then one a day for four days.',
  },
  cyclobenzaprine: { dosage: '5 mg', quantity: '5 tablets', instructions: 'One tablet at bedtime.' },
  doxycycline: {
    dosage: '100 mg',
    quantity: '20 tablets',
    instructions: 'One tablet twice a day, with a full glass of water.',
  },
  ear_drops: { dosage: '0.3%', quantity: '1 bottle', instructions: 'Five drops in the ear once a day for a week.' },
  ondansetron: {
    dosage: '4 mg',
    quantity: '6 tablets',
    instructions: 'One tablet when you feel sick, at most every eight hours.',
  },
  oseltamivir: { dosage: '75 mg', quantity: '10 capsules', instructions: 'One capsule twice a day for five days.' },
  sumatriptan: { dosage: '50 mg', quantity: '9 tablets', instructions: 'One tablet at the first sign of an attack.' },
} satisfies Partial<Record<MedicationCode, unknown>>;

/** Profiles list the medications by how many people take them. */
function mostTaken({ course }: ConditionProfile) {
  return Object.keys(course?.medications ?? {}).filter((code): code is keyof typeof doses =>
    Object.hasOwn(doses, code),
  );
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

function isChild({ ownerId, memberId }: Chat): boolean {
  return accountById(ownerId)?.members.find(({ id }) => id === memberId)?.is_main_member === false;
}

/** "CT scan of the belly" stays as it is. */
function lowerFirst(name: string): string {
  return /^[A-Z][a-z ]/.test(name) ? name.charAt(0).toLowerCase() + name.slice(1) : name;
}
