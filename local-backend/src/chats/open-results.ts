/*
 * Finds the offers for a chat's results by the question that its interview has open. The covid
 * result has one fixed offer; for a complaint, offersFor gets the facts recalled from the
 * interview.
 */
import type { ResultsCallToAction } from '#/wire/src/chat';
import { complaints } from '../interviews/complaints';
import { COVID_RESULT, covidOffer } from '../interviews/covid';
import { openQuestion, recall } from '../interviews/interviewer';
import { offersFor } from '../interviews/results/results-offers';
import { announcePrice, visitPriceText } from '../payments/visit-payment';
import { type Chat, isConversation } from './chat';
import { sittingOf } from './interview-chat';

/** Only results that wait for their answer have offers. */
export function offersOf(chat: Chat): ResultsCallToAction {
  // A conversation gets no sitting, and so falls through to the empty list below.
  const sitting = isConversation(chat) ? undefined : sittingOf(chat);
  if (sitting && openQuestion(sitting)?.step.id === COVID_RESULT) return { post_results_cta: [covidOffer] };
  const complaint = complaints.find(({ code }) => code === sitting?.script.name);
  if (!sitting || !complaint || openQuestion(sitting)?.step.id !== 'results') return { post_results_cta: [] };
  const { isReferredOn } = chat;
  // Reached only with results open, so no price is announced before.
  const visitPrice = announcePrice(chat) && visitPriceText(chat.memberId);
  return offersFor(complaint, recall(sitting).facts, { visitPrice, isReferredOn });
}
