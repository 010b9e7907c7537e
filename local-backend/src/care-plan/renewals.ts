import type { Chat } from '../chats/chat';
import type { Said } from '../chats/say';
import { told } from '../chats/wording';
import { script } from '../clinician/lines';
import { words } from '../clinician/sendable';
import { recall } from '../interviews/interviewer';
import { sittingOf } from '../interviews/sitting';
import { refundVisit } from '../payments/visit-payment';
import { medicineAnswer } from '../prescribing/medicine-check';
import { pharmacyOf } from '../prescribing/own-pharmacies';
import type { Dose } from '../prescribing/prescription-for';
import { healthRecords, noteNews } from '../profile/health-records';
import { askedRenewals } from './asked-renewals';
import { carePlanCard } from './care-plan-card';
import { carePlans, type PickUpPlace } from './care-plans';
import { addTasks } from './orders';
import { signedIn, startPlan } from './start-plan';

/**
 * She renews what the records allow, and says who helps with what they rule out. The rest she talks over first: at once, when
 * she is there already.
 */
export function reviewRenewal(chat: Chat, isTalking = false): Said[] {
  const sitting = sittingOf(chat);
  if (!sitting) return [];
  const request = chat.messages.findLast(({ data }) => 'prescription_ids' in Object(data?.value));
  const { prescription_ids: ids = [], pharmacy = '' } = Object(request?.data?.value);
  const isClear = medicineAnswer(chat) === 'clear';
  const asked = askedRenewals(chat, recall(sitting).facts);
  const [allowed, others] = split(asked, ({ dose, goesOn }) => isClear && goesOn && dose !== undefined);
  const renewed = allowed.flatMap(({ id, name, dose }) => (dose && ids.includes(id) ? { name, dose } : []));
  // When she is there already, she says all of it in the talk.
  const [toTalkOver, refused] = split(others, ({ dose, harmsChild }) => isTalking || harmsChild || dose !== undefined);
  chat.renewal = toTalkOver.length ? 'to_talk_over' : 'decided';
  // The pharmacy may have changed since.
  const place = pharmacyOf(chat.ownerId) ?? readPharmacy(pharmacy);
  const refund = renewed.length ? undefined : refundVisit(chat);
  const names = namesOf(toTalkOver);
  const refusals = refused.length ? [told(chat, script.otherPrescriber, { medications: namesOf(refused) })] : [];
  return [
    ...(renewed.length ? planRenewed(chat, renewed, place) : []),
    ...writeRefusals(chat, refusals),
    ...(names && !isTalking
      ? [words(`Before I can renew ${names}, we need to talk. Please press “Chat now” when you have time.`)]
      : []),
    ...(refund ? [words(refund)] : []),
  ];
}

const namesOf = (asked: Array<{ name: string }>) => asked.map(({ name }) => name).join(', ');

/** The care plan says, too, whom to call instead. */
export function writeRefusals(chat: Chat, refusals: string[]): Said[] {
  if (!refusals.length) return [];
  const plan = startPlan(chat);
  chat.carePlanStatus = plan.status;
  addTasks(
    plan,
    refusals.map((details) => ({ subject: 'Ask who can prescribe it', details, tags: ['Medication'] })),
  );
  return refusals.map((text) => words(text));
}

function split<Item>(items: Item[], isFirst: (item: Item) => boolean): [Item[], Item[]] {
  return [items.filter(isFirst), items.filter((item) => !isFirst(item))];
}

/** What is renewed takes the place of what the patient had before. */
export function planRenewed(
  chat: Chat,
  renewed: Array<{ name: string; dose: Dose }>,
  pharmacy: PickUpPlace | undefined,
): Said[] {
  const names = renewed.map(({ name }) => name);
  for (const { memberId, prescriptions } of carePlans.current) {
    const former = prescriptions.filter(({ name }) => memberId === chat.memberId && names.includes(name));
    for (const prescription of former) prescription.isReplaced = true;
  }
  const plan = startPlan(chat);
  const signed = renewed.map(({ name, dose }) => ({
    ...signedIn(chat, 'prescription'),
    code: name,
    name,
    ...dose,
    pharmacy,
  }));
  plan.prescriptions.push(...signed);
  noteNews(healthRecords.get(chat.memberId));
  chat.carePlanStatus = plan.status;
  const whereTo = pharmacy ? ` You can pick it up at ${pharmacy.name}.` : '';
  return [words(`I’ve renewed ${names.join(', ')}.${whereTo}`), carePlanCard];
}

/** "name, address, zip, city, state", where the name and the address may hold commas of their own. */
function readPharmacy(pharmacy: string): PickUpPlace {
  const [name = '', ...place] = pharmacy.split(', ');
  const [zipCode = '', city = '', state = ''] = place.splice(-3);
  return { name, line1: place.join(', '), zipCode, city, state };
}
