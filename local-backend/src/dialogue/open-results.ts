import type { ResultsCallToAction } from '#/wire/src/chat';
import { type Chat, isConversation } from '../chats/chat';
import { onlyRefers } from '../clinician/care-of';
import { complaints } from '../interviews/complaints';
import { covidOffer } from '../interviews/covid';
import { COVID_RESULT, openQuestion, recall } from '../interviews/interviewer';
import { offersFor } from '../interviews/results/results-offers';
import { sittingOf } from '../interviews/sitting';
import { announcePrice, visitPriceText } from '../payments/visit-payment';

/** Only results that wait for their answer have offers. */
export function offersOf(chat: Chat): ResultsCallToAction {
  const sitting = isConversation(chat) ? undefined : sittingOf(chat);
  if (sitting && openQuestion(sitting)?.step.id === COVID_RESULT) return { post_results_cta: [covidOffer] };
  const complaint = complaints.find(({ code }) => code === sitting?.script.name);
  if (!sitting || !complaint || openQuestion(sitting)?.step.id !== 'results') return { post_results_cta: [] };
  const visitPrice = announcePrice(chat) && visitPriceText(chat.memberId);
  return offersFor(complaint, recall(sitting).facts, { visitPrice, onlyRefers: onlyRefers(chat) });
}
