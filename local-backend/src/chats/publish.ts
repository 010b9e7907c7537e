import type { ChatReply, ServerMessage } from '#/wire/src/chat';
import { newId } from '../core/new-id';
import { pushLiveMessage } from '../services/live/live-messages';
import { pushNewMessages } from '../services/pushes/pushes';
import { addMessage, type Chat } from './chat';
import { toReply } from './chat-records';

/** Adds messages that no answer asked for, and sends them live with the state that the chat is in now. */
export function sayLive(chat: Chat, messages: ServerMessage[]): void {
  const stored = messages.map((message) => addMessage(chat, message));
  publish(chat, toReply(chat, stored));
  pushNewMessages(chat, stored);
}

export function publish(chat: Chat, reply: ChatReply): void {
  pushLiveMessage(`${chat.ownerId}.${chat.id}`, structuredClone({ ...reply, id: newId('live') }));
}
