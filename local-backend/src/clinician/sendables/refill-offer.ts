import type { ServerOption } from '#/wire/src/messages/question';
import { askedRenewals, asToldIn } from '../../care-plan/asked-renewals';
import { carePlanOfCase } from '../../care-plan/care-plans';
import { addTasks } from '../../care-plan/orders';
import { planRenewed } from '../../care-plan/renewals';
import { startPlan } from '../../care-plan/start-plan';
import type { Chat } from '../../chats/chat';
import { sittingOf } from '../../chats/interview-chat';
import type { Said } from '../../chats/say';
import { recall } from '../../interviews/interviewer';
import { UNKNOWN_PRESCRIBER } from '../../interviews/questions/prescriptions';
import { DISAGREES } from '../../interviews/renewal';
import { factValue } from '../../interviews/script';
import { pharmacyOf } from '../../prescribing/own-pharmacies';
import { patientOnRecord } from '../../prescribing/patient-on-record';
import { refillFor, whyNot } from '../../prescribing/prescription-for';
import { medicineCheck } from '../answers/medicines';
import * as lines from '../lines';
import { advice, ask, put, type Sendable, words } from '../sendable';
import { mayHaveDoubts } from '../written-to';
import { pharmacyRequest } from './pharmacy-request';

/**
 * For what the records alone didn't allow to renew. She renews it in exactly the dose that she would prescribe, and tells of
 * everything else who can.
 */
export const refillOffer: Sendable = {
  name: 'refill-offer',
  label: 'Offer the refill that was asked for',
  say(chat) {
    const { possible, refusals } = requestsIn(chat);
    if (!possible.length && !refusals.length) return [words('Which medication is it, and how much of it do you take?')];
    const refused = refusals.map((text) => words(text));
    if (!possible.length) return refused;
    const list = possible.map(({ name, dose }) => `- ${name} ${dose.dosage}: ${dose.instructions}`);
    const options: ServerOption[] = [
      { value: 'yes', display: 'Yes, exactly' },
      { value: 'no', display: 'No, another dose', secondary: true },
      { value: 'disagrees', display: 'No, it doesn’t agree', secondary: true },
    ];
    return [...refused, advice([lines.EXACT_DOSE, ...list].join('\n')), ask({ subtype: 'button', data: { options } })];
  },
  hear(chat, { data }) {
    const { possible, prescriber } = requestsIn(chat);
    const names = possible.map(({ name }) => name).join(', ');
    if (!names) return [];
    if (data?.value === 'yes' && mayHaveDoubts(chat)) return offerRefill(chat);
    if (data?.value === 'disagrees') return refuse(chat, [lines.anotherMedicine(names)]);
    if (data?.value !== 'yes') return refuse(chat, [lines.otherPrescriber(names, prescriber)]);
    const pharmacy = pharmacyOf(chat.ownerId);
    return [...planRenewed(chat, possible, pharmacy), ...(pharmacy ? [] : put(pharmacyRequest, chat))];
  },
};

/** Whatever was written may speak against a refill: then the question before medicines comes first. */
export function offerRefill(chat: Chat): Said[] {
  chat.renewal = mayHaveDoubts(chat) ? 'to_talk_over' : 'decided';
  if (chat.renewal === 'to_talk_over') return put(medicineCheck, chat);
  refuse(chat, requestsIn(chat).refusals);
  return put(refillOffer, chat);
}

/** The care plan says, too, whom to call instead. */
function refuse(chat: Chat, refusals: string[]): Said[] {
  if (!refusals.length) return [];
  const plan = startPlan(chat);
  chat.carePlanStatus = plan.status;
  addTasks(
    plan,
    refusals.map((details) => ({ subject: 'Ask who can prescribe it', details, tags: ['Medication'] })),
  );
  return refusals.map((text) => words(text));
}

function requestsIn(chat: Chat) {
  const sitting = chat.renewal && sittingOf(chat);
  if (!sitting) return { possible: [], refusals: [] };
  const { facts } = recall(sitting);
  const patient = asToldIn(facts, patientOnRecord(chat.ownerId, chat.memberId));
  const disagrees = facts.has(DISAGREES) || chat.talk?.medicineCheck === 'risky';
  const renewed = carePlanOfCase(chat.caseId)?.prescriptions.map(({ name }) => name) ?? [];
  const asked = askedRenewals(chat, facts).filter(({ name }) => !renewed.includes(name));
  const possible = asked.flatMap(({ id, name }) => {
    const dose = disagrees ? undefined : refillFor(patient, name);
    // A patient who takes another dose has said so already.
    const taken = factValue(facts, `dose-${id}`) ?? dose?.dosage;
    return dose && withoutBlanks(taken).includes(withoutBlanks(dose.dosage)) ? { name, dose } : [];
  });
  const others = asked.map(({ name }) => name).filter((other) => !possible.some(({ name }) => name === other));
  const harmful = others.filter((name) => whyNot(patient, name) === 'pregnancy');
  const rest = others.filter((name) => !harmful.includes(name)).join(', ');
  const details = factValue(facts, 'details');
  const prescriber = details === UNKNOWN_PRESCRIBER ? undefined : details;
  const refusals = [
    ...harmful.map((name) => lines.harmfulInPregnancy(name)),
    ...(rest ? [disagrees ? lines.anotherMedicine(rest) : lines.otherPrescriber(rest, prescriber)] : []),
  ];
  return { possible, refusals, prescriber };
}

const withoutBlanks = (text = '') => text.replace(/\s/g, '');
