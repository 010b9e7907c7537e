import { ResultTypes } from '#/services/src/enumerations/result-types';
import type { NewCase, ServerMessage, UndoResult } from '#/wire/src/chat';
import type { ChatDatasource, ChatDatasourceClass, DatasourceCallbacks } from '../chat-datasource';
import { type Demo, demoReplies, demoStart } from './demo-conversation';

/** Nothing in the app opens them yet. Given to a chat as its `datasources`, these two play in turn, without a backend. */
export const Datasource1 = demoDatasource({ id: 'first', title: 'Demo', closing: 'That was the first demo.' });
export const Datasource2 = demoDatasource({ id: 'second', title: 'Second demo', closing: 'That was the last demo.' });

function demoDatasource(demo: Demo): ChatDatasourceClass {
  return class DemoDatasource implements ChatDatasource {
    private answers = 0;

    constructor(
      _userId: string,
      private chatId: string | undefined,
      private readonly callbacks: DatasourceCallbacks,
    ) {}

    setChatId(chatId: string): void {
      this.chatId = chatId;
    }

    async initChat(_initChatData: NewCase | undefined, loginFlow: boolean | undefined): Promise<void> {
      const withoutId = loginFlow ? ResultTypes.LOGIN : ResultTypes.NEW;
      this.callbacks.onChatStartResponse(demoStart(demo), this.chatId ? ResultTypes.GET : withoutId);
    }

    /** Whatever the answer, the next reply follows; the last one is repeated. */
    async sendMessage(): Promise<void> {
      this.answers += 1;
      const replies = demoReplies(demo, this.answers);
      const response = { _id: `${demo.id}-answer-${this.answers}`, timestamp: Date.now() };
      this.callbacks.onChatResponse({ ...(replies[this.answers - 1] ?? replies.at(-1)), response }, false);
    }

    async undoChatMessage(): Promise<UndoResult> {
      return {};
    }

    // A demo has no history, no read marks and no live channel.
    async fetchPreviousMessages(): Promise<void> {}
    async fetchMessagesSince(): Promise<ServerMessage[]> {
      return [];
    }
    async updateReadMessages(): Promise<void> {}
    dispose(): void {}
  };
}
