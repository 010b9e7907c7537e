import type { Chat } from '../chats/chat';
import { sayLive } from '../chats/publish';
import type { Said } from '../chats/say';
import { receiptsIn } from '../payments/receipt';
import { put, type Sendable } from './sendable';

/** Puts her words into the chat, and whatever was paid for it meanwhile. */
export function speak(chat: Chat, said: Said[] = []): void {
  const all = [...receiptsIn(chat), ...said];
  if (all.length) sayLive(chat, all);
}

export function send(chat: Chat, sendable: Sendable): void {
  speak(chat, put(sendable, chat));
}
