import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { ChatListener, HeardReply } from '../../chat-infra/chat-engine/chat-listener';
import type { AnswerRecord } from '../../chat-infra/messages/answer-record';

const log = createLogger('chat/src/chat-messages/payments/paid-messages');

const storage = () => Container.getInstance(Ids.AsyncStorage);
const keyOf = (messageId: string | undefined) => `@@DRELM/PAID_MESSAGE/${messageId}`;

/**
 * Payment requests that were paid, until the server has accepted their answer. A chat that is opened again meanwhile
 * runs the request again, and must not charge twice.
 */
export const paidMessages = {
  has: async (messageId: string | undefined) => (await storage().getItem(keyOf(messageId))) === 'true',
  add: (messageId: string | undefined) =>
    storage()
      .setItem(keyOf(messageId), 'true')
      .catch((error) => log.error('A payment could not be noted', error)),
};

/** Forgets a paid request once the server has its answer. */
export class PaidMessageListener implements ChatListener {
  private answeredId: string | undefined;

  onSend({ data, question_info }: AnswerRecord): void {
    // No other answer has a bare `true` for its data.
    this.answeredId = data === true ? question_info?.question_id : undefined;
  }

  onChatResponse({ requestId }: HeardReply): void {
    if (!requestId || !this.answeredId) return;
    storage()
      .removeItem(keyOf(this.answeredId))
      .catch((error) => log.warn('The note of a payment stays', error));
  }
}
