import { createLogger } from '#/utils/src/logging/create-logger';
import type { NewCase, ServerMessage, UndoResult } from '#/wire/src/chat';
import type { UndoOptions } from '../chat-engine/chat-listener';
import type { ChatDatasource, DatasourceReply, PostedAnswer } from './chat-datasource';

const log = createLogger('chat/src/chat-infra/chat-http/composite-datasource');

/** A chain of datasources, of which one speaks at a time. */
export class CompositeDatasource {
  private currentDatasourceIndex = 0;
  private start: Parameters<ChatDatasource['initChat']> = [undefined, undefined];

  constructor(private readonly datasources: ChatDatasource[]) {}

  private get currentDatasource(): ChatDatasource {
    const current = this.datasources[this.currentDatasourceIndex];
    if (!current) throw new Error('A chat needs a datasource');
    return current;
  }

  initChat(initChatData: NewCase | undefined, loginFlow: boolean | undefined): Promise<void> {
    this.start = [initChatData, loginFlow];
    return this.currentDatasource.initChat(initChatData, loginFlow);
  }

  sendMessage(answer: PostedAnswer, requestId: string): Promise<void> {
    return this.currentDatasource.sendMessage(answer, requestId);
  }

  undoChatMessage(messageId: string, options: UndoOptions): Promise<UndoResult> {
    return this.currentDatasource.undoChatMessage(messageId, options);
  }

  fetchPreviousMessages(cursor: string): Promise<void> {
    return this.currentDatasource.fetchPreviousMessages(cursor);
  }

  fetchMessagesSince(messageId: string | undefined): Promise<ServerMessage[]> {
    return this.currentDatasource.fetchMessagesSince(messageId);
  }

  setChatId(chatId: string): void {
    this.currentDatasource.setChatId(chatId);
  }

  async updateLastReadMessage({ _id }: Pick<ServerMessage, '_id'>, chatId: string): Promise<void> {
    if (!_id) return;
    try {
      await this.currentDatasource.updateReadMessages(chatId, _id);
    } catch (error) {
      log.warn('chatHttp -> updateReadMessages: ', error);
    }
  }

  async onChatResponse({ isLastResponse }: DatasourceReply): Promise<void> {
    if (!isLastResponse || this.currentDatasourceIndex === this.datasources.length - 1) return;
    this.currentDatasourceIndex += 1;
    await this.currentDatasource.initChat(...this.start);
  }

  dispose(): void {
    for (const datasource of this.datasources) datasource.dispose();
  }
}
