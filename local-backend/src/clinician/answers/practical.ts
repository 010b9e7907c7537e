/*
 * Answers questions about payments, papers, specialists and the app. Some answers are fixed, some
 * are looked up in the owner's wallet or care plans when the button is pressed, and some are a
 * form or question to send in place of text. The specialists' topics carry no words of their own
 * and live by their referral.
 */
import { carePlans } from '../../care-plan/care-plans';
import type { Chat } from '../../chats/chat';
import { inDollars } from '../../payments/in-dollars';
import { findVisitPayment } from '../../payments/ledger';
import { receiptTextOf } from '../../payments/receipt';
import { announcePrice, paysForVisits, visitPriceText } from '../../payments/visit-payment';
import { wallets } from '../../payments/wallets';
import { CARE_TEAM, IN_WRITING } from '../lines';
import { bloodPressureForm } from '../sendables/blood-pressure-form';
import { insuranceQuestion } from '../sendables/insurance-question';
import { pharmacyRequest } from '../sendables/pharmacy-request';
import type { Topic } from './topic';

/**
 * An empty answer is enough: answerOn and adviceIn add the two referral texts to it, and these are
 * then all that is shown.
 */
const specialist = (question: string, refersTo: string): Topic => ({ question, refersTo, answer: () => [] });

export const specialistTopics = {
  dermatologist: specialist('Can I see a dermatologist?', 'Dermatologist'),
  orthopedist: specialist('Can I see an orthopedist?', 'Orthopedist'),
  physicalTherapist: specialist('Can I see a physical therapist?', 'Physical therapist'),
  allergist: specialist('Can I see an allergist?', 'Allergist'),
  earSpecialist: specialist('Can I see an ENT specialist?', 'Ear, nose and throat specialist'),
  therapist: specialist('Can I see a therapist?', 'Therapist'),
} satisfies Record<string, Topic>;

function lastPaymentOf(ownerId: string): string {
  // Takes the last entry in the ledger that was both charged and has a card, so a later one with
  // another outcome, or without a card, is passed over.
  const last = wallets.get(ownerId).ledger.findLast(({ outcome, card }) => outcome === 'charged' && card);
  return last?.card ? CARE_TEAM.paid(inDollars(last.amount), last.card) : CARE_TEAM.unpaid;
}

/**
 * Looks through the plans of the whole account, not only this chat's, so tests from another visit
 * count too. A plan with an empty list of labs doesn't.
 */
const hasTests = ({ ownerId }: Chat) =>
  carePlans.current.some((plan) => plan.ownerId === ownerId && plan.labs.length > 0);

/** Money, papers, people and the app: the same for every patient. */
export const practicalTopics = {
  price: {
    question: 'What does this visit cost?',
    // The first that exists is told: a price to announce, then the receipt of this visit's
    // payment, then a general word on cost. In the last, the price is put in lower case because it
    // stands in mid-sentence.
    answer: ({ chat }) => [
      announcePrice(chat) ??
        receiptTextOf(findVisitPayment(wallets.get(chat.ownerId), chat.id)) ??
        (paysForVisits(chat)
          ? `This talk is free. A visit for an illness costs ${visitPriceText(chat.memberId).toLowerCase()}, and you see the price before you pay.`
          : 'There is nothing to pay for this visit.'),
    ],
  },
  payment: { question: 'What did I pay?', answer: ({ chat }) => [lastPaymentOf(chat.ownerId)] },
  insurance: { question: 'What does my insurance cover?', answer: () => insuranceQuestion },
  sickNote: {
    question: 'Can I have a note for work or school?',
    answer: () => [
      'I can’t write notes for work or school in this chat. A walk-in clinic or your regular doctor’s office can, usually on the same day.',
    ],
  },
  results: {
    question: 'Where are my test results?',
    // Depends on the account's plans as they are now, so the same button can bring another answer
    // after a test is ordered.
    answer: ({ chat }) => [hasTests(chat) ? CARE_TEAM.test : CARE_TEAM.noTest],
  },
  renewal: { question: 'How do I renew a prescription?', answer: () => [CARE_TEAM.prescription] },
  regularDoctor: {
    question: 'How do I find a regular doctor?',
    answer: () => [
      'Your insurer’s website lists who is near you and takes new patients. Without insurance, a community health center charges by what you earn.',
    ],
  },
  specialist: {
    question: 'Can I see a specialist?',
    answer: () => [
      'Your regular doctor can tell which specialist is right, and write the referral. Many insurers ask for one.',
    ],
  },
  person: {
    question: 'Are you a real person?',
    answer: () => [
      'No, I answer automatically, to show how this app works. For your own health, please see a clinician near you.',
    ],
  },
  video: { question: 'Can we have a video call?', answer: () => [IN_WRITING] },
  bloodPressure: { question: 'Can you look at my blood pressure?', answer: () => bloodPressureForm },
  pharmacy: { question: 'Can I choose another pharmacy?', answer: () => pharmacyRequest },
} satisfies Record<string, Topic>;
