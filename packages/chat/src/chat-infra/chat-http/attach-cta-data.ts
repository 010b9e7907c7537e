import { alertTryAgain } from '#/common-components/src/alerts/alert-try-again';
import { api } from '#/drelmpy-http-api-client/src/api';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import {
  ActionCardTypes,
  type ResultsCallToAction,
  type ResultsOffer,
  type ServerMessage,
  type ServerText,
} from '#/wire/src/chat';

const log = createLogger('chat/src/chat-infra/chat-http/attach-cta-data');

const RESULT_CARDS: ReadonlyArray<string | undefined> = Object.values(ActionCardTypes);

/** Gives the last results among the messages the offer that goes with them. Results are shown without one too. */
export async function attachCtaData(
  messages: ServerMessage[] | undefined,
  chatId: string,
  closing: AbortSignal,
): Promise<void> {
  const results = Array.isArray(messages) ? messages.findLast(callsToAction) : undefined;
  if (!results || closing.aborted) return;
  results.ctaData = await fetchOffer(chatId, closing);
}

/** Asks the member whether to try again when it fails: without the offer nothing leads on from the results. */
async function fetchOffer(chatId: string, closing: AbortSignal): Promise<ResultsCallToAction | undefined> {
  try {
    const offer = await api.getCtaPromoFooter(chatId, { signal: closing });
    // A record may well hold no offers, but not nothing at all.
    if (!Object.keys(offer ?? {}).length) throw new Error('The answer is empty');
    return { ...offer, post_results_cta: offer.post_results_cta?.map(withPromotion) };
  } catch (error) {
    if (closing.aborted) return undefined;
    log.error('The offer for the results could not be fetched', error);
    return (await wantsToTryAgain()) ? fetchOffer(chatId, closing) : undefined;
  }
}

/** The offers take the place of the input area, so each can be pressed, also when the service only names it. */
function withPromotion(offer: ResultsOffer): ResultsOffer {
  const { display, promo_data } = offer;
  const name: ServerText = typeof display === 'string' ? { type: 'text', value: display } : display;
  return { ...offer, promo_data: { showPromoButton: true, title: name, buttonText: name, ...promo_data } };
}

/** One question for both copies of a reply. */
const wantsToTryAgain = oneRunAtATime(() =>
  alertTryAgain(Container.getInstance(Ids.Content).getString('error.failed_to_get_post_result_cta', ''), ''),
);

function callsToAction(message: ServerMessage | null): boolean {
  if (message?.type === 'action_card') return RESULT_CARDS.includes(message.subtype);
  return ['results', 'intake_results', 'tamsic_result'].includes(message?.type ?? '');
}
