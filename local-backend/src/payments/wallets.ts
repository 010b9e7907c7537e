import type { CardSource, Insurance, Invoice, Order, Subscription } from '#/wire/src/payments';
import { keptByOwner } from '../core/kept-by-owner';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import type { SignedIn } from '../people/signed-in';
import { vouchers } from './codes';
import { priceById } from './prices';

/** Cards that end so have no money. */
const REFUSED_CARD = '0002';
const MONTH = 30 * 24 * 60 * 60;

export interface Wallet {
  cards: CardSource[];
  invoices: Invoice[];
  orders: Order[];
  subscriptions: Subscription[];
  /** What an attempt to pay came to, by its key. */
  outcomes: Map<string, PaymentOutcome>;
}

export type PaymentOutcome = { error: string } | { invoiceId: string };

/** Of each user. Ana has a card, nobody else. */
export const wallets = keptByOwner<Wallet>((userId) => ({
  cards: userId === 'ana' ? [toCard('card-ana', '4242', true)] : [],
  invoices: [],
  orders: [],
  subscriptions: [],
  outcomes: new Map(),
}));

export function walletOf(context: { var: SignedIn['Variables'] }): Wallet {
  return wallets.get(context.var.account.user._id);
}

/** Of each member; most have none on file. */
export const insurances = keptByOwner<Insurance | undefined>(() => undefined);

/** The card form's token ends with the card's last digits. */
export function addCard(wallet: Wallet, token: string, makeDefault: boolean): CardSource {
  const isFirst = !wallet.cards.length;
  const card = toCard(newId('card'), token.replace(/\D/g, '').slice(-4).padStart(4, '4'), false);
  wallet.cards.push(card);
  if (makeDefault || isFirst) setDefaultCard(wallet, card.id);
  return card;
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

export function createInvoice(priceId: string | undefined, promotionCode: string | undefined): Invoice {
  const price = priceById(priceId);
  const invoice: Invoice = {
    id: newId('invoice'),
    status: 'open',
    items: [{ price, quantity: 1 }],
    subtotal: 0,
    total: 0,
  };
  return applyCode(invoice, promotionCode);
}

/** An empty code takes the discount away again. */
export function applyCode(invoice: Invoice, code: string | undefined): Invoice {
  const subtotal = invoice.items.reduce((sum, { price }) => sum + price.amount, 0);
  const percent = code ? vouchers[code.toUpperCase()]?.discountPercent : 0;
  const amount = Math.round((subtotal * (percent ?? 0)) / 100);
  const refused = percent === undefined ? { error: 'This code is not valid.' } : undefined;
  const discount = refused ?? (amount ? { amount } : undefined);
  return Object.assign(invoice, { subtotal, total: subtotal - amount, discount });
}

/** A refused card is an outcome, not a failure of the request. */
export function pay(wallet: Wallet, invoice: Invoice, cardId: string | undefined): PaymentOutcome {
  if (invoice.status === 'paid') return { invoiceId: invoice.id };
  const card = wallet.cards.find(({ id, isDefault }) => (cardId ? id === cardId : isDefault));
  if (!card) return { error: 'There is no card to pay with.' };
  if (card.card.last4 === REFUSED_CARD) return { error: 'Your card was declined.' };
  invoice.status = 'paid';
  if (!wallet.invoices.includes(invoice)) wallet.invoices.push(invoice);
  if (invoice.items.some(({ price }) => price.recurring))
    wallet.subscriptions.push(createSubscription(invoice.subtotal));
  return { invoiceId: invoice.id };
}

function createSubscription(amount: number): Subscription {
  const now = Math.floor(Date.now() / 1000);
  return {
    id: newId('subscription'),
    tag: 'zelkmd',
    amount,
    next_billing_amount: amount,
    currency: 'usd',
    interval: 'month',
    interval_count: 1,
    cancel_at_period_end: false,
    current_period_start: now,
    current_period_end: now + MONTH,
  };
}

function toCard(id: string, last4: string, isDefault: boolean): CardSource {
  return { id, isDefault, card: { brand: 'Visa', last4, exp_month: 4, exp_year: new Date().getFullYear() + 3 } };
}
