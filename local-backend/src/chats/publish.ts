/*
 * Sends a chat's new messages to the member live. sayLive stores them first, because the reply and
 * the push need their ids and times; publish then rewords a copy, tersely if that is switched on,
 * and translates it for the owner.
 */
import type { ChatReply } from '#/wire/src/chat';
import { newId } from '../core/new-id';
import { pushLiveMessage } from '../services/live/live-messages';
import { pushNewMessages } from '../services/pushes/pushes';
import { mapTexts } from '../spanish/map-texts';
import { translatorFor } from '../spanish/translator';
import { manner } from '../terse/manner';
import { tersely } from '../terse/tersely';
import { addMessage, type Chat } from './chat';
import { toReply } from './chat-reply';
import type { Said } from './say';
import { introduced } from './who-writes';

/** Adds messages that no answer asked for, and sends them live with the state that the chat is in now. */
export function sayLive(chat: Chat, messages: Said[]): void {
  const stored = introduced(messages, chat.messages).map((message) => addMessage(chat, message));
  publish(chat, toReply(chat, stored));
  pushNewMessages(chat, stored);
}

export function publish(chat: Chat, reply: ChatReply): void {
  // The reply holds the stored messages themselves. Without the clone, a rewording could reach the
  // chat's history.
  const message = structuredClone({ ...reply, id: newId('live') });
  const said = manner.current.isTerse ? tersely(message) : message;
  pushLiveMessage(`${chat.ownerId}.${chat.id}`, mapTexts(said, translatorFor(chat.ownerId)));
}
