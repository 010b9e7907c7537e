import type { ChatStartRecord, NewCase } from '#/wire/src/chat';

/** The chat waits for each of them. */
export interface ChatSideEffects {
  onBeforeCreateCase(newCase: NewCase): Promise<void>;
  onAfterCreateCase(newCase: NewCase, start: ChatStartRecord): Promise<void>;
  onAfterFetchCase(start: ChatStartRecord): Promise<void>;
  onLastMessage(messageId: string): Promise<void>;
}
