import type { Chat } from '../chats/chat';
import type { Said } from '../chats/say';
import { refundVisit } from '../payments/visit-payment';
import { onlyRefers } from './answers/topics';
import { words } from './sendable';

/** Nobody pays to be sent elsewhere, now or when they come back. She says so once. */
export function giveBack(chat: Chat): Said[] {
  const refund = onlyRefers(chat) && refundVisit(chat);
  if (!refund) return [];
  chat.isReferredOn = true;
  return [words(refund)];
}
