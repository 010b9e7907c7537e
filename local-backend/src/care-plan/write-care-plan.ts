import { reasonsForCare } from '../catalogue/reasons-for-care';
import type { Chat } from '../chats/chat';
import { isAboutChild } from '../clinician/about-child';
import { careAtHome } from '../clinician/answers/illness';
import { formerPrescriptionOf, goesOnTaking, prescribedFor } from '../clinician/answers/medicines';
import { askedIn } from '../clinician/answers/topic';
import { adviceIn, waitsForCheck } from '../clinician/answers/topics';
import { examinations, labs } from '../conditions/catalogue/tests';
import type { ConditionProfile } from '../conditions/condition-profile';
import { profiles } from '../conditions/profiles';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { conditionNames } from '../interviews/conditions';
import { pharmacyOf } from '../prescribing/own-pharmacies';
import { PICK_UP } from './care-plans';
import { HAVE_TESTS, orderLabs } from './lab-results';
import { ANSWER_FIRST, ASK_WHICH, addTasks, lowerFirst, type NewTask, ORDERS, referTo } from './orders';
import { startPlan } from './start-plan';

const DAY = 24 * 60 * 60 * 1000;

/**
 * What the clinician has advised, and what she orders for the condition. Where nothing was found she orders nothing, and the
 * former visit's advice stays. Says whether that changed anything: the same visit may come to this twice.
 */
export function writeCarePlan(chat: Chat): boolean {
  const asked = askedIn(chat);
  const code = asked.condition;
  const advised = adviceIn(chat);
  if (!code && !advised.length) return false;
  const plan = startPlan(chat);
  const text = [...(code ? [`**Most likely: ${conditionNames[code]}**`] : []), ...advised].join('\n\n');
  const isUnchanged = plan.notes.some((note) => note.text === text && !note.isReplaced);
  const wasAsked = plan.tasks.some(({ subject, isDone }) => subject === ANSWER_FIRST.subject && !isDone);
  if (isUnchanged && !wasAsked) return false;

  const at = clock.now();
  if (code) for (const former of plan.notes) former.isReplaced = true;
  plan.notes.push({ id: newId('note'), at, text });
  chat.carePlanStatus = plan.status;
  // A patient who has only asked something goes on taking what was prescribed before.
  if (!code) return true;
  const profile: ConditionProfile = profiles[code];
  const { lab, imaging, specialist } = ORDERS[code] ?? {};
  const prescribed = prescribedFor(asked);
  const former = formerPrescriptionOf(asked);
  const isKept = former !== undefined && goesOnTaking(asked, former);
  for (const one of plan.prescriptions) one.isReplaced = !(isKept && one === former);
  const orders: NewTask[] = [];

  if (profile.isUrgent) {
    orders.push({ subject: 'Go to an emergency room now', details: profile.summary, tags: ['Visits'] });
  }
  if (prescribed && !isKept) {
    const { dose, ...medicine } = prescribed;
    const pharmacy = pharmacyOf(chat.ownerId);
    if (dose) plan.prescriptions.push({ id: newId('prescription'), at, ...medicine, pharmacy, ...dose });
    const pickUp = { subject: PICK_UP, details: `Bring a photo ID for your ${medicine.name}.`, tags: ['Medication'] };
    const next = dose ? pickUp : waitsForCheck(chat) ? ANSWER_FIRST : ASK_WHICH;
    // What speaks against a medicine may come up, or be ruled out, after the visit that prescribed it.
    const isOther = ({ subject }: NewTask) =>
      subject !== next.subject && [pickUp, ANSWER_FIRST, ASK_WHICH].some((one) => one.subject === subject);
    plan.tasks = plan.tasks.filter((task) => task.isDone || !isOther(task));
    orders.push(next);
  }
  if (lab && !plan.labs.some((one) => one.code === lab && !one.resultAt)) {
    const { name = lab, detailed_description: about = '' } = labs[lab].fields ?? {};
    orderLabs(plan, [{ code: lab, name, about }], isAboutChild(chat) ? 'Children’s Lab' : 'Quest');
    orders.push({ subject: HAVE_TESTS, details: `- ${name}`, tags: ['Tests'] });
  }
  if (imaging) {
    const [, name, about] = examinations[imaging];
    plan.imagings.push({ id: newId('imaging'), at, name });
    orders.push({ subject: `Book the ${lowerFirst(name)}`, details: about, tags: ['Tests'] });
  }
  if (specialist) referTo(chat, specialist, profile.more);
  if (profile.course) {
    orders.push({ subject: 'Care at home', details: careAtHome(profile, asked.patient), tags: ['At home'] });
  }
  addTasks(plan, orders);
  plan.followUp = { at: at + followUpAfter(profile) * DAY, intentId: intentOf(chat) };
  return true;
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
