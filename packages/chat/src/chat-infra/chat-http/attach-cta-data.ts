import { api } from '#/drelmpy-http-api-client/src/api';
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { ActionCardTypes, type ServerMessage } from '#/wire/src/chat';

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
  try {
    results.ctaData = await api.getCtaPromoFooter(chatId, { signal: closing });
  } catch (error) {
    if (closing.aborted) return;
    log.error('The offer for the results could not be fetched', error);
    alerts.alert(Container.getInstance(Ids.Content).getString('error.failed_to_get_post_result_cta') ?? '');
  }
}

function callsToAction(message: ServerMessage | null): boolean {
  if (message?.type === 'action_card') return RESULT_CARDS.includes(message.subtype);
  return ['results', 'intake_results', 'tamsic_result'].includes(message?.type ?? '');
}
