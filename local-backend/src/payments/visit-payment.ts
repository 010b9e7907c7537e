import type { FooterPayload } from '#/wire/src/chat';
import type { CartItem, InsuranceStatus, Invoice, PaymentStatus } from '#/wire/src/payments';
import { type Chat, chats } from '../chats/chat';
import { onlyRefers } from '../clinician/care-of';
import { clock } from '../core/clock';
import { isMember } from './employer-plans';
import { inDollars } from './in-dollars';
import { insuranceRequest, owesInsurance, paysInsteadOfInsurance } from './insurance-request';
import { createInvoice } from './invoices';
import { captureHold, findVisitPayment } from './ledger';
import { insuredVisit, oneTime, review } from './prices';
import { endMembership } from './subscriptions';
import { insurances, type LedgerEntry, type Wallet, wallets } from './wallets';

/** What a visit comes to once the insurance has paid its share. */
const INSURED_SHARE = 2500;

/** The offer of a visit includes more questions for three days. */
const QUESTIONS_INCLUDED = 3 * 24 * 60 * 60 * 1000;

/** Whether a clinician may not see the member yet: at once, or at the time of a visit that is booked. */
export function owesForVisit(chat: Chat, at = clock.now()): boolean {
  return paysForVisits(chat, at) && !isVisitPaid(wallets.get(chat.ownerId), chat, at) && !onlyRefers(chat, at);
}

/** Whether a visit costs this member anything, unless it is paid already. */
export function paysForVisits(chat: Chat, at?: number): boolean {
  const { ownerId } = chat;
  const pays = wallets.get(ownerId).paysForVisits || owesInsurance(chat) || paysInsteadOfInsurance(chat);
  return pays && !isMember(ownerId, at);
}

/** Stands beside a visit that is still to come, unless there is nothing to pay for it. */
export function announcePrice(chat: Chat, at?: number): string | undefined {
  if (!owesForVisit(chat, at)) return undefined;
  if (owesInsurance(chat)) return `Without insurance, a visit costs ${inDollars(oneTime.amount)}.`;
  return `You’ll pay ${visitPriceText(chat.memberId).toLowerCase()} for your visit.`;
}

/** Stands beside the way to another visit in the chat: what it costs, or until when more questions cost nothing. */
export function announceNextPrice(chat: Chat): string | undefined {
  if (owesForVisit(chat)) {
    return owesInsurance(chat)
      ? announcePrice(chat)
      : `Another visit costs ${visitPriceText(chat.memberId).toLowerCase()}.`;
  }
  const isIncluded = findVisitPayment(wallets.get(chat.ownerId), chat.id)?.coversUntil !== undefined;
  return isIncluded && !isMember(chat.ownerId)
    ? 'More questions cost nothing for three days after your visit.'
    : undefined;
}

/** What the chat's footer asks for. An insured visit has its own cart; everybody else chooses what to buy. */
export function askForVisitPayment(chat: Chat): FooterPayload['require_payment'] {
  if (owesInsurance(chat)) return insuranceRequest;
  const request = { key: 'visit_paid', requiresPayment: true, check_types: ['visit'] };
  if (!isCovered(insurances.get(chat.memberId)?.status)) {
    return { ...request, products: [{ id: 'ZelkMD' }], chatType: 'acute' };
  }
  return { ...request, cart: { items: [insuredCart(chat)] }, chat_type: 'acute', flow: 'acute' };
}

export function paymentStatusOf(userId: string, memberId: string, chat: Chat | undefined): PaymentStatus {
  const wallet = wallets.get(userId);
  const insuranceStatus = insurances.get(memberId)?.status;
  if (isMember(userId)) return { requiresPayment: false, window: 'membership' };
  if (chat && (onlyRefers(chat) || isVisitPaid(wallet, chat))) return { requiresPayment: false, window: 'visit' };
  // An insurance pays for visits, not for the membership.
  if (!chat) return { requiresPayment: true };
  if (insuranceStatus === 'unknown') return { requiresPayment: true, insuranceStatus };
  if (!isCovered(insuranceStatus)) return { requiresPayment: true };
  const item = insuredCart(chat);
  return {
    requiresPayment: true,
    insuranceStatus,
    eligibilityPrice: { requestedCost: item.amount, cost: INSURED_SHARE },
    originalPrice: item,
    cart: { items: [item] },
  };
}

/** Once the visit is over, the card is charged what the insurance and a coupon leave of the price. */
export function settleVisit(chat: Chat): LedgerEntry | undefined {
  const { id, ownerId } = chat;
  const paid = findVisitPayment(wallets.get(ownerId), id);
  const captured =
    paid?.outcome === 'held' ? captureHold(ownerId, paid, 'Visit after insurance', insuredShare(paid)) : undefined;
  const last = captured ?? paid;
  if (last) last.coversUntil ??= clock.now() + QUESTIONS_INCLUDED;
  return captured;
}

/** The coupon has lowered what is held by as much. */
function insuredShare({ amount }: LedgerEntry): number {
  return Math.max(0, INSURED_SHARE - (insuredVisit.amount - amount));
}

/** A review that is paid, and whose renewal is still to be asked for. */
export function findOpenReview({ invoices, ledger }: Wallet): LedgerEntry | undefined {
  const isReview = ({ items: [item] }: Invoice) => item?.price.id === review.id;
  return ledger.findLast(
    ({ outcome, reference, chatId }) =>
      outcome === 'charged' && !chatId && invoices.some((invoice) => invoice.id === reference && isReview(invoice)),
  );
}

/** The review of a renewal is paid before its request is sent, and is used up with it. One payment counts for one chat. */
export function takeUpReview({ id, type, renewal, ownerId }: Chat): LedgerEntry | undefined {
  const paid = type === 'renew_rx' && renewal !== 'to_talk_over' ? findOpenReview(wallets.get(ownerId)) : undefined;
  if (paid) paid.chatId = id;
  return paid;
}

/** Whether the review of a renewal is still to be paid by the member. */
export function paysForReview(ownerId: string): boolean {
  return !isMember(ownerId) && !findOpenReview(wallets.get(ownerId));
}

/**
 * Gives back what the member has paid for the chat’s visit, or for the review of its renewal, and returns the sentence that
 * tells them. What is only held on the card is released, and a membership that was bought for this visit ends. From then on
 * the visit is unpaid: whoever wants another one pays for it, but the talk about a renewal stays free.
 *
 * Nothing is changed or returned where there is nothing to give back: nothing was paid, or a coupon took off all of it; a
 * membership pays that was bought before, or has paid for another visit since; it was given back before; or the visit and the
 * questions that it included are over.
 */
export function refundVisit({ id, ownerId, type }: Chat): string | undefined {
  const wallet = wallets.get(ownerId);
  const paid = findVisitPayment(wallet, id);
  if (!paid?.amount) return undefined;
  const price = inDollars(paid.amount);
  if (isForMembership(wallet, paid)) {
    const isUsed = chats.current.some(
      (one) => one.ownerId === ownerId && one.id !== id && (one.seenAt ?? 0) >= paid.at,
    );
    if (isUsed || !endMembership(ownerId)) return undefined;
    paid.outcome = 'refunded';
    return `You get the ${price} for the membership back, and it has ended.`;
  }
  if (paid.outcome === 'held') {
    paid.outcome = 'released';
    return `We no longer hold the ${price} for the visit on your card.`;
  }
  paid.outcome = 'refunded';
  return type === 'renew_rx' ? `You get the ${price} for the review back.` : `You get the ${price} for the visit back.`;
}

/**
 * The same for a visit that was cancelled before anybody has begun it. A membership goes on, and pays for the next one. The
 * review of a renewal is over.
 */
export function refundCancelled(chat: Chat): string | undefined {
  const wallet = wallets.get(chat.ownerId);
  const paid = findVisitPayment(wallet, chat.id);
  const isForVisit = paid && chat.type !== 'renew_rx' && !isForMembership(wallet, paid);
  return isForVisit && paid.coversUntil === undefined ? refundVisit(chat) : undefined;
}

const isForMembership = ({ invoices }: Wallet, { reference }: LedgerEntry) =>
  invoices.some(({ id, items: [item] }) => id === reference && item?.price.recurring);

/** What one visit costs this member, as every offer of it says. */
export function visitPriceText(memberId: string): string {
  return isCovered(insurances.get(memberId)?.status) ? `About ${inDollars(INSURED_SHARE)}` : inDollars(oneTime.amount);
}

export function isCovered(status: InsuranceStatus | undefined): boolean {
  return status === 'active' || status === 'network';
}

/** The review of a renewal is paid before the clinicians get it, and includes the talk about it: there is nothing else in it. */
function isVisitPaid(wallet: Wallet, { id, type, status }: Chat, at = clock.now()): boolean {
  return (type === 'renew_rx' && status !== 'none') || findVisitPayment(wallet, id, at) !== undefined;
}

/** One invoice a visit, however often it is asked for. */
function insuredCart({ id: chatId, ownerId }: Chat): CartItem {
  const { invoices } = wallets.get(ownerId);
  const earlierVisits = invoices.filter(({ id, status }) => id.startsWith(`invoice-${chatId}-`) && status !== 'open');
  const invoiceId = `invoice-${chatId}-${earlierVisits.length}`;
  if (!invoices.some(({ id }) => id === invoiceId)) {
    invoices.push({ ...createInvoice(insuredVisit.id, undefined), id: invoiceId });
  }
  return {
    id: invoiceId,
    price: insuredVisit,
    quantity: 1,
    amount: insuredVisit.amount,
    resolvedContent: {
      title: 'Urgent care visit',
      authorizedAndActualText:
        'We hold $35 on your card until your visit is over. Then we charge what your insurance leaves of it, and release the rest. A coupon lowers both.',
    },
  };
}
