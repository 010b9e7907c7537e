import { isDeepStrictEqual } from 'node:util';
import type { Chat } from '../chats/chat';
import { isAboutChild } from '../chats/wording';
import { careAtHome } from '../clinician/answers/illness';
import { adviceIn, referAsAdvised } from '../clinician/answers/topics';
import { onlyRefers, reasonIdOf } from '../clinician/care-of';
import { keptIn, medicineIn, takesPrescription } from '../clinician/medicine-in';
import { examinations, labs } from '../conditions/catalogue/tests';
import type { ConditionProfile } from '../conditions/condition-profile';
import { treatableIn } from '../conditions/found-conditions';
import { profiles } from '../conditions/profiles';
import { clock } from '../core/clock';
import { type ConditionCode, conditionNames } from '../interviews/conditions';
import { pharmacyOf } from '../prescribing/own-pharmacies';
import { patientOnRecord } from '../prescribing/patient-on-record';
import { healthRecords, noteNews } from '../profile/health-records';
import { type KeptCarePlan, PICK_UP } from './care-plans';
import { HAVE_TESTS, orderLabs } from './lab-results';
import { ANSWER_FIRST, ASK_WHICH, addTasks, lowerFirst, type NewTask, ORDERS, referTo } from './orders';
import { signedIn, startPlan } from './start-plan';

const DAY = 24 * 60 * 60 * 1000;

/**
 * What the clinician has advised, and what she orders for the condition. Where nothing was found she orders nothing, and the
 * former visit's advice stays. Says whether that changed anything: the same visit may come to this twice.
 */
export function writeCarePlan(chat: Chat): boolean {
  const condition = treatableIn(chat);
  const advised = adviceIn(chat);
  if (!condition && !advised.length) return false;
  const plan = startPlan(chat);
  const advice = [...(condition ? [{ texts: [`**Most likely: ${conditionNames[condition]}**`] }] : []), ...advised];
  if (plan.notes.some((note) => !note.isReplaced && isDeepStrictEqual(note.advice, advice))) return false;

  if (condition) for (const former of plan.notes) former.isReplaced = true;
  plan.notes.push({ ...signedIn(chat, 'note'), advice });
  chat.carePlanStatus = plan.status;
  referAsAdvised(chat);
  // A patient who has only asked something goes on taking what was prescribed before.
  if (condition) order(chat, plan, condition);
  return true;
}

function order(chat: Chat, plan: KeptCarePlan, condition: ConditionCode): void {
  const profile: ConditionProfile = profiles[condition];
  const { lab, imaging, specialist } = ORDERS[condition] ?? {};
  const orders: NewTask[] = prescribe(chat, plan);
  if (profile.isUrgent) {
    orders.push({ subject: EMERGENCY, details: profile.summary, tags: ['Visits'] });
  }
  if (lab && !plan.labs.some((one) => one.code === lab)) {
    const { name = lab, detailed_description: about = '' } = labs[lab].fields ?? {};
    orderLabs(chat, plan, [{ code: lab, name, about }], isAboutChild(chat) ? 'Children’s Lab' : 'Quest');
    orders.push({ subject: HAVE_TESTS, details: `- ${name}`, tags: ['Tests'] });
  }
  if (imaging) {
    const [, name, about] = examinations[imaging];
    if (!plan.imagings.some((one) => one.name === name)) plan.imagings.push({ ...signedIn(chat, 'imaging'), name });
    orders.push({ subject: `Book the ${lowerFirst(name)}`, details: about, tags: ['Tests'] });
  }
  if (specialist) referTo(chat, specialist, profile.more);
  if (profile.course) {
    const details = careAtHome(profile, patientOnRecord(chat.ownerId, chat.memberId));
    orders.push({ subject: 'Care at home', details, tags: ['At home'] });
  }
  // What was ticked off is done, but for a medicine and an emergency, which ask for it anew.
  const wasThere = ({ subject, details }: NewTask) =>
    ![EMERGENCY, ...MEDICINE_TASKS].includes(subject) &&
    plan.tasks.some((one) => one.subject === subject && one.details === details);
  addTasks(
    plan,
    orders.filter((task) => !wasThere(task)),
  );
  // A reminder to book a visit that can do nothing would lead nowhere.
  const isTreatedHere = ORDERS[condition] && !onlyRefers(chat);
  plan.followUp = isTreatedHere
    ? { at: clock.now() + followUpAfter(profile) * DAY, intentId: reasonIdOf(chat) }
    : undefined;
}

const EMERGENCY = 'Go to an emergency room now';
const MEDICINE_TASKS = [PICK_UP, ANSWER_FIRST.subject, ASK_WHICH.subject];

/** What the patient has to do about the medicine, if there is one. */
function prescribe(chat: Chat, plan: KeptCarePlan): NewTask[] {
  const medicine = medicineIn(chat);
  const prescribed = medicine && medicine !== 'ask' ? medicine.prescribed : undefined;
  if (keptIn(chat)) return [];
  if (medicine !== 'ask' && !takesPrescription(chat)) {
    // Whatever needs no prescription stands in the notes.
    plan.tasks = plan.tasks.filter(({ subject, isDone }) => isDone || subject !== ANSWER_FIRST.subject);
    return [];
  }
  if (prescribed) {
    plan.prescriptions.push({ ...signedIn(chat, 'prescription'), ...prescribed, pharmacy: pharmacyOf(chat.ownerId) });
    noteNews(healthRecords.get(chat.memberId));
  }
  const pickUp = { subject: PICK_UP, details: `Bring a photo ID for your ${prescribed?.name}.`, tags: ['Medication'] };
  const next = prescribed ? pickUp : medicine === 'ask' ? ANSWER_FIRST : ASK_WHICH;
  // What speaks against a medicine may come up, or be ruled out, after the visit that prescribed it.
  const isOther = (subject: string) => MEDICINE_TASKS.includes(subject) && subject !== next.subject;
  plan.tasks = plan.tasks.filter(({ subject, isDone }) => isDone || !isOther(subject));
  return [next];
}

/** In days. */
function followUpAfter({ isUrgent, course }: ConditionProfile): number {
  if (isUrgent || !course) return 3;
  const slowest = course.recovery.takes?.at(-1);
  if (slowest === 'hours' || slowest === 'days') return 7;
  return slowest === 'weeks' ? 21 : 42;
}
