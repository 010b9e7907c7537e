import type { ShippingStatusResponse, TreatmentOrder, TreatmentPlan } from '#/wire/src/treatments';
import { clock } from '../core/clock';
import { refuse } from '../core/refuse';
import { inDollars } from '../payments/in-dollars';
import { charge, payingCard } from '../payments/ledger';
import { wallets } from '../payments/wallets';
import { accountById } from '../people/accounts';
import { decideOn } from '../prescribing/decide-on';
import { medicineAnswer } from '../prescribing/medicine-check';
import { patientOnRecord } from '../prescribing/patient-on-record';
import { speaksAgainst } from '../prescribing/prescription-for';
import { toClinicDate } from '../visits/clinic-time';
import { chatOfPlan, endPlan, type KeptPlan, medicationOf } from './kept-plans';
import { summarize } from './order-summary';

const MINUTE = 60 * 1000;
const DAY = 24 * 60 * MINUTE;

/** After its payment, so that it can be watched; a real parcel takes days. */
const SHIPMENT: Array<[after: number, status: ShippingStatusResponse]> = [
  [MINUTE, 'preparing'],
  [3 * MINUTE, 'shipped'],
  [10 * MINUTE, 'delivered'],
];

/** Long enough to answer the question before a medicine, where it is still open. */
const REMINDS_BEFORE = 3 * DAY;

/**
 * Whether its medicine may be approved, charged and sent now. Where only the answer to the question before a medicine is
 * missing, or something was written since, everything waits for the next No.
 */
export function mayGoOn(kept: KeptPlan): boolean | 'ask' {
  const chat = chatOfPlan(kept);
  const check = chat && medicineAnswer(chat);
  const patient = patientOnRecord(kept.ownerId, kept.memberId);
  const { name } = medicationOf(kept);
  if (kept.plan.status === 'pending') {
    const decision = decideOn(patient, name, check);
    return decision === 'ask' ? decision : decision !== undefined;
  }
  if (check === 'risky' || speaksAgainst(patient, name)) return false;
  return chat?.isDoubted ? 'ask' : true;
}

/** Takes the first payment, or has it wait for an answer. An accepted plan can only be confirmed, which costs nothing more. */
export function acceptPlan(kept: KeptPlan): void {
  const { plan } = kept;
  const action = plan.action_required?.type;
  if (action && action !== 'medical_confirmation_required') refuse(409, 'assessment_required');
  if (plan.status !== 'active') {
    if (plan.status !== 'approved') refuse(409, 'plan_not_approved');
    const obstacle = obstacleTo(kept);
    if (obstacle === 'harmful') {
      // It is over then.
      tell(kept, obstacle);
      refuse(409, 'plan_not_approved');
    }
    if (plan.mail_order && !addressOf(kept)) refuse(409, 'address_missing');
    if (!obstacle && !takePayment(kept)) refuse(402, 'card_refused');
    plan.status = 'active';
    kept.subscription = { status: 'active', periodEnd: clock.now(), endsWithPeriod: false };
    if (obstacle) tell(kept, obstacle);
    else beginPeriod(kept);
  }
  delete plan.action_required;
  if (isOverdue(kept)) renewPlan(kept);
}

/** What waited for an answer, and is due by now. */
export function goOn(kept: KeptPlan): void {
  if (isOverdue(kept)) renewPlan(kept);
  else sendOff(kept);
}

export const isOverdue = ({ subscription }: KeptPlan) =>
  subscription !== undefined && subscription.periodEnd <= clock.now();

/** Nothing more is charged or sent. What was paid and isn't on its way yet goes back, and the sentence says so. */
export function stopPlan(kept: KeptPlan, status: TreatmentPlan['status'] = 'rejected'): string | undefined {
  const { payment } = kept;
  const [order] = kept.orders;
  endPlan(kept, status);
  if (!order || hasLeft(order) || !payment?.amount) return undefined;
  kept.orders = kept.orders.slice(1);
  payment.outcome = 'refunded';
  return `You get the ${inDollars(payment.amount)} for the order back.`;
}

/** The next order is due: paid and sent, unless the member has cancelled the plan, or has to answer something first. */
export function renewPlan(kept: KeptPlan): void {
  const { subscription } = kept;
  if (subscription?.status !== 'active') return;
  if (subscription.endsWithPeriod) stopPlan(kept, 'canceled');
  else payDue(kept);
  if (isUnpaid(kept)) tell(kept, 'unpaid');
}

export function payDue(kept: KeptPlan): void {
  if (!kept.plan.action_required) happenOrTell(kept, () => startPeriod(kept));
}

function happenOrTell(kept: KeptPlan, happen: () => void): void {
  const obstacle = obstacleTo(kept);
  if (obstacle) tell(kept, obstacle);
  else happen();
}

function obstacleTo(kept: KeptPlan): 'in_doubt' | 'harmful' | undefined {
  const isRight = mayGoOn(kept);
  if (isRight === true) return undefined;
  return isRight ? 'in_doubt' : 'harmful';
}

/** Why an order doesn't go out, or soon won't while it is in doubt. */
export type Obstacle = 'unpaid' | 'in_doubt' | 'due_soon' | 'harmful';

const followers = new Set<typeof tell>();

/** Hears of each order that doesn't go out. */
export function followObstacles(hear: typeof tell): void {
  followers.add(hear);
}

function tell(kept: KeptPlan, obstacle: Obstacle): void {
  for (const hear of followers) hear(kept, obstacle);
}

/** Its card was refused for the next order, which waits for another one. */
export const isUnpaid = ({ subscription }: KeptPlan) => subscription?.status === 'past_due';

/**
 * A parcel never goes back a step, also when the panel was faster than the clock, and doesn't leave while something speaks
 * against it.
 */
export function moveShipment(kept: KeptPlan, status: ShippingStatusResponse, order = kept.orders[0]): void {
  if (!order || stepOf(status) <= stepOf(order.shipping_status)) return;
  const move = () => {
    order.shipping_status = status;
  };
  if (hasLeft(order)) move();
  else happenOrTell(kept, move);
}

const stepOf = (status: ShippingStatusResponse | undefined) => SHIPMENT.findIndex(([, step]) => step === status);

const hasLeft = ({ shipping_status }: TreatmentOrder) => stepOf(shipping_status) >= stepOf('shipped');

function startPeriod(kept: KeptPlan): void {
  // What was paid and couldn't leave goes out now, in place of another order.
  const isPaid = !kept.orders.every(hasLeft) || takePayment(kept);
  if (kept.subscription) kept.subscription.status = isPaid ? 'active' : 'past_due';
  kept.plan.payment_info = isPaid ? { status: 'success' } : { status: 'failure', reason: 'failed' };
  if (isPaid) beginPeriod(kept);
}

function takePayment(kept: KeptPlan): boolean {
  const { ownerId, items, coupons, cardId, plan } = kept;
  const { name, strength, unit } = medicationOf(kept);
  const what = `Treatment plan: ${name} ${strength} ${unit}`;
  const amount = summarize(items, coupons).total;
  const card = payingCard(wallets.get(ownerId), cardId);
  kept.payment = charge(ownerId, { what, amount, cardId: card?.id, reference: plan.id });
  return kept.payment.outcome === 'charged';
}

/** Sends what is paid. */
function beginPeriod(kept: KeptPlan): void {
  const { subscription, items, coupons } = kept;
  if (!subscription) return;
  const lines = summarize(items, coupons).items;
  const { interval, interval_count } = lines[0]?.recurring ?? { interval: 'month', interval_count: 1 };
  subscription.periodEnd = clock.now() + interval_count * (interval === 'week' ? 7 : 30) * DAY;
  const order: TreatmentOrder = {
    items: lines.filter(({ type }) => type === 'medication'),
    shipping_address: addressOf(kept),
    estimated_shipping_date: toClinicDate(clock.now() + 2 * DAY),
    shipping_status: 'processing',
  };
  kept.orders = [order, ...kept.orders.filter(hasLeft)];
  sendOff(kept);
  planNextPeriod(kept);
}

function sendOff(kept: KeptPlan): void {
  const [order] = kept.orders;
  for (const [after, status] of order ? SHIPMENT : []) clock.after(after, () => moveShipment(kept, status, order));
}

export function planNextPeriod(kept: KeptPlan): void {
  const { periodEnd = 0 } = kept.subscription ?? {};
  const plan = (at: number, happen: () => void) =>
    clock.after(at - clock.now(), () => {
      if (kept.subscription?.status === 'active' && kept.subscription.periodEnd === periodEnd) happen();
    });
  plan(periodEnd - REMINDS_BEFORE, () => {
    if (mayGoOn(kept) === 'ask') tell(kept, 'due_soon');
  });
  plan(periodEnd, () => renewPlan(kept));
}

export function addressOf({ ownerId, shippingAddress }: KeptPlan) {
  const { addresses = [] } = accountById(ownerId) ?? {};
  const usual = addresses.find(({ is_default }) => is_default) ?? addresses[0];
  const found = addresses.find(({ id }) => id === shippingAddress) ?? usual;
  return found && { address: { ...found.address } };
}
