import type { ResultsCallToAction } from '#/wire/src/chat';
import { type CareId, careFor, cares } from '../catalogue/cares';
import { type Chat, isConversation } from '../chats/chat';
import { told } from '../chats/wording';
import { careOf, onlyRefers } from '../clinician/care-of';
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
  const referral = onlyRefers(chat) ? told(chat, whoHelps(careOf(chat))) : undefined;
  return offersFor(complaint, recall(sitting).facts, { visitPrice, referral });
}

/** The last of her first words. Whoever only can't get the medicine from here needs somebody who chooses another. */
function whoHelps(care: CareId = 'unclear') {
  const { says, onlyRefers } = careFor(care);
  return (onlyRefers && says?.at(-1)) || cares.unclear.says[1];
}
