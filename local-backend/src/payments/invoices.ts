import type { Invoice } from '#/wire/src/payments';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { readCoupon } from './codes';
import { isMember } from './employer-plans';
import { charge, findByKey, findVisitPayment, stillCounts } from './ledger';
import { insuredVisit, isVisit, priceById, priceNames } from './prices';
import { startMembership } from './subscriptions';
import { type LedgerEntry, wallets } from './wallets';

export function createInvoice(priceId: string | undefined, promotionCode: string | undefined): Invoice {
  const price = priceById(priceId);
  const items = [{ price, quantity: 1 }];
  return applyCode({ id: newId('invoice'), status: 'open', items, subtotal: 0, total: 0 }, promotionCode);
}

/** An empty code takes the discount away again, and so does one that is refused. What is paid stays as it is. */
export function applyCode(invoice: Invoice, code: string | undefined): Invoice {
  if (invoice.status !== 'open') return invoice;
  const subtotal = invoice.items.reduce((sum, { price }) => sum + price.amount, 0);
  const coupon = code ? readCoupon(code) : undefined;
  const amount = coupon && 'percent' in coupon ? Math.round((subtotal * coupon.percent) / 100) : 0;
  const discount = coupon && ('error' in coupon ? coupon : { amount });
  return Object.assign(invoice, { subtotal, total: subtotal - amount, discount });
}

export function refuseUnlessOpen({ status }: Invoice): void {
  if (status !== 'open') refuse(410, 'invoice_closed');
}

export type PaymentOutcome = { error: string } | { invoiceId: string };

interface Payment {
  cardId?: string;
  chatId?: string;
  idempotencyKey?: string;
}

/**
 * What is paid is never paid again, whichever invoice, card or key comes with it: neither a visit, nor a membership that
 * goes on, nor what that covers. An invoice belongs to one purchase, and pays for no later one. A refused card is an
 * outcome, not a failure of the request.
 */
export function payInvoice(userId: string, invoice: Invoice, payment: Payment): PaymentOutcome {
  const wallet = wallets.get(userId);
  const { chatId, idempotencyKey } = payment;
  const earlier =
    findByKey(wallet, idempotencyKey) ??
    (chatId ? findVisitPayment(wallet, chatId) : undefined) ??
    wallet.ledger.find((entry) => entry.reference === invoice.id && stillCounts(entry));
  if (earlier) return toOutcome(earlier);
  const recurring = invoice.items.find(({ price }) => price.recurring)?.price;
  const isCovered = (recurring || invoice.items.every(({ price }) => isVisit(price))) && isMember(userId);
  if (isCovered) return { invoiceId: invoice.id };
  refuseUnlessOpen(invoice);
  // The member was shown a price with the code, and must not be charged another one.
  if (invoice.discount?.error) return { error: invoice.discount.error };

  const { isHeld, ...due } = amountDue(invoice);
  const entry = charge(userId, { ...payment, ...due, isHeld, what: nameOf(invoice), reference: invoice.id });
  const outcome = toOutcome(entry);
  if ('error' in outcome) return outcome;
  invoice.status = 'paid';
  if (!wallet.invoices.includes(invoice)) wallet.invoices.push(invoice);
  if (recurring) startMembership(userId, recurring);
  return outcome;
}

/** An insured visit is held in full, and charged after it, when the insurance has said what it pays. */
function amountDue({ items, total }: Invoice): { amount: number; isHeld: boolean } {
  return { amount: total, isHeld: items.some(({ price }) => price.id === insuredVisit.id) };
}

function nameOf({ items }: Invoice): string {
  return items.map(({ price }) => priceNames[price.id] ?? price.id).join(', ');
}

function toOutcome({ outcome, refusal = '', reference = '' }: LedgerEntry): PaymentOutcome {
  return outcome === 'refused' ? { error: refusal } : { invoiceId: reference };
}
