import type { CardSource, Insurance, Invoice, Order, Subscription } from '#/wire/src/payments';
import { keptByOwner } from '../core/kept-by-owner';
import { refuse } from '../core/refuse';
import type { SignedIn } from '../people/signed-in';
import { redeemCardToken, type StoredCard } from './cards';

/** One attempt to take money. */
export interface LedgerEntry {
  id: string;
  at: number;
  /** "held" is set aside on the card until the price is known, then "released". */
  outcome: 'charged' | 'refunded' | 'held' | 'released' | 'refused';
  /** Whole cents. */
  amount: number;
  what: string;
  /** "Visa 4242"; absent when nothing was due. */
  card?: string;
  cardId?: string;
  /** What the invoice, the visit or the treatment plan is called that was paid. */
  reference?: string;
  chatId?: string;
  idempotencyKey?: string;
  refusal?: string;
  /** Once the visit is over. What comes later is another visit. */
  coversUntil?: number;
  /** The chat has said so. */
  isTold?: boolean;
}

export interface Wallet {
  cards: StoredCard[];
  invoices: Invoice[];
  orders: Order[];
  subscriptions: Subscription[];
  /** The oldest first. */
  ledger: LedgerEntry[];
  /** A clinician sees the member only once the visit is paid. Most people's visits are covered. */
  paysForVisits: boolean;
}

const HAVE_CARD = ['ana', 'omar'];

/** Of each user. Most have no card yet. */
export const wallets = keptByOwner<Wallet>((userId) => ({
  cards: HAVE_CARD.includes(userId) ? [cardOf(userId)] : [],
  invoices: [],
  orders: [],
  subscriptions: [],
  ledger: [],
  paysForVisits: false,
}));

const cardOf = (userId: string): StoredCard => ({
  id: `card-${userId}`,
  isDefault: true,
  card: { brand: 'Visa', last4: '4242', exp_month: 4, exp_year: new Date().getFullYear() + 3 },
});

export function walletOf(context: { var: SignedIn['Variables'] }): Wallet {
  return wallets.get(context.var.account.user._id);
}

/** Of each member; most have none on file. */
export const insurances = keptByOwner<Insurance | undefined>(() => undefined);

/** The same card a second time takes the place of the first. */
export function addCard(wallet: Wallet, token: string, makeDefault: boolean): CardSource {
  const added = redeemCardToken(token);
  const { brand, last4 } = added.card;
  const same = wallet.cards.find(({ card }) => card.brand === brand && card.last4 === last4);
  const card = Object.assign(same ?? added, { card: added.card, refusal: added.refusal });
  if (!same) wallet.cards.push(card);
  if (makeDefault || wallet.cards.length === 1) setDefaultCard(wallet, card.id);
  return toCardSource(card);
}

export function toCardSource({ id, isDefault, card }: StoredCard): CardSource {
  return { id, isDefault, card };
}

export function setDefaultCard(wallet: Wallet, id: string | undefined): void {
  if (!wallet.cards.some((card) => card.id === id)) refuse(404, 'card_not_found');
  for (const card of wallet.cards) card.isDefault = card.id === id;
}

export function removeCard(wallet: Wallet, id: string): void {
  wallet.cards = wallet.cards.filter((card) => card.id !== id);
  const [first] = wallet.cards;
  if (first && !wallet.cards.some((card) => card.isDefault)) first.isDefault = true;
}
