import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { accountById } from '../people/accounts';
import type { StoredCard } from './cards';
import { type LedgerEntry, type Wallet, wallets } from './wallets';

export interface Charge {
  what: string;
  /** Whole cents. */
  amount: number;
  /** The default card without one. */
  cardId?: string;
  reference?: string;
  chatId?: string;
  /** The same key gets the first outcome again, and nothing more is charged. */
  idempotencyKey?: string;
  /** Sets the amount aside in place of charging it. */
  isHeld?: boolean;
}

/** The payment that was made, held or refused under this key. */
export function findByKey({ ledger }: Wallet, idempotencyKey: string | undefined): LedgerEntry | undefined {
  return idempotencyKey ? ledger.find((entry) => entry.idempotencyKey === idempotencyKey) : undefined;
}

/** The payment of a chat's visit: that of the visit itself, or of a membership that was bought for it. */
export function findVisitPayment({ ledger }: Wallet, chatId: string, at?: number): LedgerEntry | undefined {
  return ledger.findLast((entry) => entry.chatId === chatId && stillCounts(entry, at));
}

/** What was given back pays for nothing, and neither does the payment of a visit that is over. */
export function stillCounts({ outcome, coversUntil = Infinity }: LedgerEntry, at = clock.now()): boolean {
  return (outcome === 'charged' || outcome === 'held') && at <= coversUntil;
}

/** The one way in which a user pays for anything. A refusal is an entry too, with the card's reason. */
export function charge(userId: string, { isHeld, ...charge }: Charge): LedgerEntry {
  const wallet = wallets.get(userId);
  const earlier = findByKey(wallet, charge.idempotencyKey);
  if (earlier) return earlier;
  // An account that was deleted pays for nothing that renews.
  const card = accountById(userId) && findCard(wallet, charge.cardId);
  const refusal = charge.amount === 0 ? undefined : card ? card.refusal : 'There is no card to pay with.';
  const entry: LedgerEntry = {
    ...charge,
    id: newId('payment'),
    at: clock.now(),
    outcome: refusal ? 'refused' : isHeld ? 'held' : 'charged',
    card: card && `${card.card.brand} ${card.card.last4}`,
    cardId: card?.id,
    refusal,
  };
  wallet.ledger.push(entry);
  return entry;
}

/** Takes this much of what was set aside, and releases the rest. The hold stands also when its card is removed meanwhile. */
export function captureHold(userId: string, held: LedgerEntry, what: string, amount: number): LedgerEntry {
  held.outcome = 'released';
  const { chatId, card, cardId } = held;
  const entry: LedgerEntry = {
    id: newId('payment'),
    at: clock.now(),
    outcome: 'charged',
    what,
    amount,
    chatId,
    card,
    cardId,
  };
  wallets.get(userId).ledger.push(entry);
  return entry;
}

/** The card that was chosen for something that is paid later, or the default one once that is removed. */
export function payingCard({ cards }: Wallet, cardId: string | undefined): StoredCard | undefined {
  return cards.find(({ id }) => id === cardId) ?? cards.find(({ isDefault }) => isDefault);
}

function findCard({ cards }: Wallet, cardId: string | undefined): StoredCard | undefined {
  return cards.find(({ id, isDefault }) => (cardId ? id === cardId : isDefault));
}
