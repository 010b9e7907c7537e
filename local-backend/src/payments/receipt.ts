import type { Chat } from '../chats/chat';
import { type Said, say } from '../chats/say';
import { inDollars } from './in-dollars';
import { type LedgerEntry, wallets } from './wallets';

/** Tells what was paid for the chat, and with which card: each payment once, whoever has confirmed it. */
export function receiptsIn({ id, ownerId }: Pick<Chat, 'id' | 'ownerId'>): Said[] {
  const paid = wallets.get(ownerId).ledger.filter(({ chatId, isTold }) => chatId === id && !isTold);
  return paid.flatMap((entry) => {
    const text = receiptTextOf(entry);
    entry.isTold = text !== undefined;
    return text ? [say({ type: 'textNote', subtype: 'note', data: { text } })] : [];
  });
}

/** Nothing where nothing was due. */
export function receiptTextOf(payment: LedgerEntry | undefined): string | undefined {
  if (!payment?.amount || !payment.card) return undefined;
  const { amount, card, outcome } = payment;
  const price = inDollars(amount);
  if (outcome === 'held') return `We hold ${price} on ${card} until your visit is over.`;
  return outcome === 'charged' ? `You paid ${price} with ${card}.` : undefined;
}
