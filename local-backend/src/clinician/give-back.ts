import type { Chat } from '../chats/chat';
import type { Said } from '../chats/say';
import { refundVisit } from '../payments/visit-payment';
import { onlyRefers } from './answers/topics';
import { words } from './sendable';

/** Nobody pays to be sent elsewhere. She says so once. */
export function giveBack(chat: Chat): Said[] {
  const refund = onlyRefers(chat) && refundVisit(chat);
  return refund ? [words(refund)] : [];
}
