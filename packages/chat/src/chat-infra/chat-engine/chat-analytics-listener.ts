import { Container } from '#/services/src/container';
import type { ResultType } from '#/services/src/enumerations/result-types';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { ChatStartRecord } from '#/wire/src/chat';
import type { AnswerRecord } from '../messages/answer-record';
import { getAnswerMetadata } from './answer-metadata';
import type { ChatEngine } from './chat-engine';
import type { ChatListener, HeardReply } from './chat-listener';

const log = createLogger('chat/src/chat-infra/chat-engine/chat-analytics-listener');

/** Tells analytics what happens in a chat. */
export class ChatAnalyticsListener implements ChatListener {
  private readonly analytics = Container.getInstance(Ids.Analytics);

  constructor(private readonly chatEngine: ChatEngine) {}

  onChatStartResponse(record: ChatStartRecord, result: ResultType): void {
    this.analytics.onChatStartResponse(record, result);
  }

  onChatResponse(reply: HeardReply): void {
    this.analytics.onChatResponse(reply);
  }

  onSend(answer: AnswerRecord, chatId: string | undefined): void {
    this.analytics.onAnswer(answer, chatId);
  }

  onUndo(messageId: string): void {
    this.analytics.onUndo(getAnswerMetadata(messageId, this.chatEngine.getMessages(), this.chatEngine.userId));
  }

  onChatRequestError(error: unknown): void {
    log.warn('Error: ', error);
  }

  onChatUndoError(error: unknown): void {
    log.warn('Error: ', error);
  }

  onClose(): void {
    this.analytics.onChatClosed();
  }
}
