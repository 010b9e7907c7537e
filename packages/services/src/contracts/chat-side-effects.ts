import type { ChatStartRecord, NewCase } from '#/wire/src/chat';

/** The chat waits for each step. Implemented in `app/src/services/chat/chat-lifecycle`. */
export interface ChatSideEffects {
  /** Of the chats that the app knows. */
  getListedChatIds(): string[];
  onBeforeCreateCase(newCase: NewCase): Promise<void>;
  onAfterCreateCase(newCase: NewCase, start: ChatStartRecord): Promise<void>;
  onAfterFetchCase(start: ChatStartRecord): Promise<void>;
  onLastMessage(messageId: string): Promise<void>;
}
