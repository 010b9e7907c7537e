import type { ResultType } from '#/services/src/enumerations/result-types';
import type { ChatReply, ChatStartRecord, SyncInfo, UndoResult } from '#/wire/src/chat';
import type { AnswerRecord } from '../messages/answer-record';
import type { ScreenMessage } from '../messages/screen-message';

/** Hears what happens in a chat. The engine waits for each listener before it calls the next, in the order of adding. */
export interface ChatListener {
  /** What was handed on so far is out of date; the start record that follows brings the conversation anew. */
  onRestart?(): void;
  onChatStartResponse?(record: ChatStartRecord, result: ResultType): unknown;
  /** The queue stands still for as long as a returned promise is pending. */
  onMessage?(message: ScreenMessage, isNewMessage: boolean, isLastWaiting: boolean): unknown;
  /** Once a reply, also when it arrives twice; its messages follow. */
  onChatResponse?(reply: HeardReply, isFromLiveChannel: boolean): unknown;
  /** Oldest first. Without a cursor there is nothing older. */
  onPreviousMessages?(messages: ScreenMessage[], cursor: string | undefined): unknown;
  /** The engine has accepted an answer. Whoever holds the queue lets go, or its bubble would wait behind them. */
  onBeforeSend?(answer: AnswerRecord): void;
  /** The answer's bubble is shown and its post goes out, for the first time or again. */
  onSend?(answer: AnswerRecord, chatId: string | undefined): unknown;
  onBeforeUndo?(): unknown;
  onUndo?(messageId: string, lastMessage: ScreenMessage | undefined, result: UndoResult): unknown;
  onInitChatError?(error: unknown): unknown;
  /** An open chat could not be loaded anew, again and again. It stays as it is, and the engine goes on trying. */
  onReloadError?(error: unknown): unknown;
  /** The engine keeps the answer for `retry`, unless the case is closed. */
  onChatRequestError?(error: unknown, requestId: string, answer: AnswerRecord): unknown;
  onChatUndoError?(error: unknown, messageId: string, options: UndoOptions): unknown;
  /** The chat's screen is gone: timers stop, and nothing more is shown, opened or fetched. */
  onClose?(): void;
}

export interface HeardReply extends ChatReply {
  chatId: string | undefined;
  /** Of the answer that `response` confirms. */
  requestId?: string;
}

export interface UndoOptions {
  syncInfo: SyncInfo;
}
