import type { ServerOption } from '#/wire/src/messages/question';
import { askedRenewals, asToldIn } from '../../care-plan/asked-renewals';
import { planRenewed } from '../../care-plan/renewals';
import type { Chat } from '../../chats/chat';
import { sittingOf } from '../../chats/interview-chat';
import { say } from '../../chats/say';
import { recall } from '../../interviews/interviewer';
import { UNKNOWN_PRESCRIBER } from '../../interviews/questions/prescriptions';
import { factValue } from '../../interviews/script';
import { pharmacyOf } from '../../prescribing/own-pharmacies';
import { patientIn } from '../../prescribing/patient-in-chat';
import { refillFor } from '../../prescribing/prescription-for';
import * as lines from '../lines';
import { type Sendable, words } from '../sendable';
import { pharmacyRequest } from './pharmacy-request';

/**
 * For what the records alone didn't allow to renew. She renews it in exactly the dose that she would prescribe, and tells of
 * everything else who can.
 */
export const refillOffer: Sendable = {
  name: 'refill-offer',
  label: 'Offer the refill that was asked for',
  say(chat) {
    const { possible, others, prescriber } = requestsIn(chat);
    if (!possible.length && !others.length) return [words('Which medication is it, and how much of it do you take?')];
    const refusal = others.length ? [words(lines.otherPrescriber(others.join(', '), prescriber))] : [];
    if (!possible.length) return [...refusal, words(lines.ASK_ON)];
    const list = possible.map(({ name, dose }) => `- ${name} ${dose.dosage}: ${dose.instructions}`);
    const options: ServerOption[] = [
      { value: 'yes', display: 'Yes, exactly' },
      { value: 'no', display: 'No', secondary: true },
    ];
    return [
      ...refusal,
      { ...words([lines.EXACT_DOSE, ...list].join('\n')), source: ADVICE },
      say({ type: 'question', subtype: 'button', data: { options } }),
    ];
  },
  hear(chat, { data }) {
    const { possible, prescriber } = requestsIn(chat);
    const names = possible.map(({ name }) => name).join(', ');
    if (!names) return [words(lines.ASK_ON)];
    if (data?.value !== 'yes') return [words(lines.otherPrescriber(names, prescriber)), words(lines.ASK_ON)];
    const pharmacy = pharmacyOf(chat.ownerId);
    const next = pharmacy
      ? [words(lines.ASK_ON)]
      : pharmacyRequest.say(chat).map((said) => ({ source: `clinician.${pharmacyRequest.name}`, ...said }));
    return [...planRenewed(chat, possible, pharmacy), ...next];
  },
};

/** The app draws a list as one where it isn't what a clinician types. */
const ADVICE = 'clinician.advice';

function requestsIn(chat: Chat) {
  const sitting = chat.renewal && sittingOf(chat);
  if (!sitting) return { possible: [], others: [] };
  const { facts } = recall(sitting);
  const patient = asToldIn(facts, patientIn(chat));
  const asked = askedRenewals(chat, facts).filter(({ dose }) => !dose);
  const possible = asked.flatMap(({ id, name }) => {
    const dose = refillFor(patient, name);
    // Whoever has said that they take another dose isn't asked again.
    const taken = factValue(facts, `dose-${id}`) ?? dose?.dosage;
    return dose && withoutBlanks(taken).includes(withoutBlanks(dose.dosage)) ? { name, dose } : [];
  });
  const others = asked.map(({ name }) => name).filter((other) => !possible.some(({ name }) => name === other));
  const prescriber = factValue(facts, 'details');
  return { possible, others, prescriber: prescriber === UNKNOWN_PRESCRIBER ? undefined : prescriber };
}

const withoutBlanks = (text = '') => text.replace(/\s/g, '');
