/*
 * Sorts the medicines a patient asked to renew into those that can be renewed at the recorded dose
 * and those that are refused, then turns that into a question and handles the answer. offerRefill
 * decides whether the medicine check has to come first; otherwise it records the refusals and puts
 * the offer. Saying and hearing both call requestsIn afresh, so no list is kept between question
 * and answer, and the answer is judged by what the chat holds by then.
 */
import type { ServerOption } from '#/wire/src/messages/question';
import { askedRenewals } from '../../care-plan/asked-renewals';
import { prescribedIn } from '../../care-plan/care-plans';
import { planRenewed, writeRefusals } from '../../care-plan/renewals';
import type { Chat } from '../../chats/chat';
import type { Said } from '../../chats/say';
import { told } from '../../chats/wording';
import { recall } from '../../interviews/interviewer';
import { UNKNOWN_PRESCRIBER } from '../../interviews/questions/prescriptions';
import { factValue } from '../../interviews/script';
import { sittingOf } from '../../interviews/sitting';
import { medicineAnswer } from '../../prescribing/medicine-check';
import { pharmacyOf } from '../../prescribing/own-pharmacies';
import * as lines from '../lines';
import { advice, put, type Sendable, words } from '../sendable';
import { medicineCheck } from './medicine-check';
import { pharmacyRequest } from './pharmacy-request';
import { menu } from './topic-menu';

/**
 * For what the records alone didn't allow to renew. She renews it in exactly the dose that she would prescribe, and tells of
 * everything else who can.
 */
export const refillOffer: Sendable = {
  name: 'refill-offer',
  label: 'Offer the refill that was asked for',
  say(chat) {
    const { possible, refusals } = requestsIn(chat);
    // Both lists are empty only when no renewal is open, since a request that can't be met ends up
    // in the refusals.
    if (!possible.length && !refusals.length) return [words('Which medication is it, and how much of it do you take?')];
    const refused = refusals.map((text) => words(text));
    if (!possible.length) return refused;
    const list = possible.map(({ name, dose }) => `- **${name} ${dose.dosage}:** ${dose.instructions}`);
    const options: ServerOption[] = [
      { value: 'yes', display: 'Yes, exactly' },
      { value: 'no', display: 'No, another dose', secondary: true },
    ];
    return [...refused, advice([told(chat, lines.script.exactDose), ...list].join('\n')), menu(options)];
  },
  hear(chat, { data }) {
    const { possible, refuse } = requestsIn(chat);
    if (!possible.length) return [];
    // Whatever isn't a plain yes counts as another dose, a missing value included, and then all
    // that was on offer is refused in one text.
    if (data?.value !== 'yes') return writeRefusals(chat, [refuse(possible.map(({ name }) => name))]);
    // Something was written meanwhile.
    if (medicineAnswer(chat) !== 'clear') return offerRefill(chat);
    // The renewal is planned even without a pharmacy; the request for one then follows in the same
    // answer.
    const pharmacy = pharmacyOf(chat.ownerId);
    return [...planRenewed(chat, possible, pharmacy), ...(pharmacy ? [] : put(pharmacyRequest, chat))];
  },
};

/** The question before a medicine comes first, unless it is answered or nothing depends on it. */
export function offerRefill(chat: Chat): Said[] {
  // The right side runs before the assignment, so this first look at the requests still sees the
  // former state of the renewal. Only a missing medicine answer together with something to renew
  // leads to the check.
  chat.renewal = medicineAnswer(chat) || !requestsIn(chat).possible.length ? 'decided' : 'to_talk_over';
  if (chat.renewal === 'to_talk_over') return put(medicineCheck, chat);
  // The returned messages are dropped here, because the offer words the same refusals itself.
  writeRefusals(chat, requestsIn(chat).refusals);
  return put(refillOffer, chat);
}

function requestsIn(chat: Chat) {
  // Until a renewal is set no interview is looked up and the facts stay empty, so neither a dose
  // nor a prescriber is known from it.
  const sitting = chat.renewal && sittingOf(chat);
  const facts = sitting ? recall(sitting).facts : new Set<string>();
  const isAtRisk = medicineAnswer(chat) === 'risky';
  const prescriber = factValue(facts, 'details');
  const refuse = (names: string[]): string => {
    const medications = names.join(', ');
    if (isAtRisk) return lines.anotherMedicine(medications);
    return prescriber && prescriber !== UNKNOWN_PRESCRIBER
      ? lines.prescribedElsewhere(medications, prescriber)
      : told(chat, lines.script.otherPrescriber, { medications });
  };
  // What this chat has prescribed already is taken out by name, so that it is neither offered nor
  // refused again.
  const renewed = prescribedIn(chat).map(({ name }) => name);
  const asked = askedRenewals(chat, facts).filter(({ name }) => !renewed.includes(name));
  const possible = asked.flatMap(({ id, name, dose }) => {
    // A patient who takes another dose has said so already.
    const takes = factValue(facts, `dose-${id}`) ?? dose?.dosage;
    // Blanks don't count: an answer of "10 mg twice a day" becomes "10mgtwiceaday", which contains
    // "10mg". Without an answer the recorded dose is compared with itself and fits; without a
    // recorded dose nothing can be renewed.
    const isSame = dose && withoutBlanks(takes).includes(withoutBlanks(dose.dosage));
    return isSame && !isAtRisk ? { name, dose } : [];
  });
  const others = asked.filter(({ name }) => !possible.some((one) => one.name === name));
  const rest = others.filter(({ harmsChild }) => !harmsChild).map(({ name }) => name);
  // A medicine that harms the child gets a refusal of its own, while the rest share one: two
  // harmful and three others make three texts.
  const refusals = [
    ...others.filter(({ harmsChild }) => harmsChild).map(({ name }) => lines.harmfulInPregnancy(name)),
    ...(rest.length ? [refuse(rest)] : []),
  ];
  return { possible, refusals, refuse };
}

const withoutBlanks = (text = '') => text.replace(/\s/g, '');
