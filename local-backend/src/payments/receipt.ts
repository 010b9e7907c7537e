import { type Said, say } from '../chats/say';
import type { LedgerEntry } from './wallets';

/** Tells in a chat what was paid for it, and with which card. Nothing where nothing was due. */
export function receiptOf(payment: LedgerEntry | undefined): Said[] {
  const text = receiptTextOf(payment);
  return text ? [say({ type: 'textNote', subtype: 'note', data: { text } })] : [];
}

export function receiptTextOf(payment: LedgerEntry | undefined): string | undefined {
  if (!payment?.amount || !payment.card || payment.outcome === 'refused') return undefined;
  const { amount, card, outcome } = payment;
  const price = `$${(amount / 100).toFixed(2)}`;
  return outcome === 'held'
    ? `We hold ${price} on ${card} until your visit is over.`
    : `You paid ${price} with ${card}.`;
}
