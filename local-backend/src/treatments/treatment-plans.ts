import type { Subscription } from '#/wire/src/payments';
import type {
  NewTreatmentPlan,
  ShippingStatusResponse,
  TreatmentOrder,
  TreatmentOrderSummary,
  TreatmentPlan,
  TreatmentPlanChanges,
  TreatmentPlanInfo,
} from '#/wire/src/treatments';
import { type Chat, chats } from '../chats/chat';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { inDollars } from '../payments/in-dollars';
import { charge, payingCard } from '../payments/ledger';
import { type Wallet, wallets } from '../payments/wallets';
import { type Account, accountById } from '../people/accounts';
import { decideOn } from '../prescribing/decide-on';
import { medicineAnswer } from '../prescribing/medicine-check';
import { patientOnRecord } from '../prescribing/patient-on-record';
import { speaksAgainst } from '../prescribing/prescription-for';
import { toClinicDate } from '../visits/clinic-time';
import { type KeptPlan, medicationOf, treatmentPlans } from './kept-plans';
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

const ENDED: TreatmentPlan['status'][] = ['rejected', 'canceled', 'retired', 'expired'];

/**
 * Whether its medicine may be approved, charged and sent now. Where only the answer to the question before a medicine is
 * missing, or something was written since, everything waits for the next No.
 */
function mayGoOn(kept: KeptPlan): boolean | 'ask' {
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

/** Approved where that is right, and else over, unless an answer is missing. */
export function decidePlan(kept: KeptPlan): boolean | 'ask' {
  const isRight = mayGoOn(kept);
  if (isRight !== 'ask') kept.plan.status = isRight ? 'approved' : 'rejected';
  return isRight;
}

/** Whose medicine it is, and in which case. */
export const patientOf = ({ ownerId, memberId, plan }: KeptPlan) => ({ ownerId, memberId, caseId: plan.case_id });

export function chatOfPlan({ ownerId, plan }: Pick<KeptPlan, 'ownerId' | 'plan'>): Chat | undefined {
  return chats.current.find((chat) => chat.ownerId === ownerId && chat.caseId === plan.case_id);
}

/** Waits for the clinician's review. Nothing is paid before the member accepts what she has approved. */
export function createPlan(account: Account, order: Partial<NewTreatmentPlan>): KeptPlan {
  const { medications = [], shipping, additionalSubscriptionItems = [], coupons = [] } = order;
  const items = [...medications, ...(shipping ? [shipping] : []), ...additionalSubscriptionItems];
  summarize(items, coupons);
  const ownerId = account.user._id;
  const plan: TreatmentPlan = {
    ...newPlan('pending'),
    case_id: order.drelmpyCaseId ?? '',
    treatment_type: order.treatmentType ?? 'ed',
    mail_order: true,
  };
  return keep({
    ownerId,
    memberId: chatOfPlan({ ownerId, plan })?.memberId ?? account.user.member_id,
    plan,
    items,
    coupons,
    shippingAddress: order.shippingAddress,
    cardId: order.paymentMethod,
    orders: [],
  });
}

/** What a clinician chooses by herself, by the subject of the chat. */
const USUAL: Record<string, Partial<NewTreatmentPlan> | undefined> = {
  erectile_dysfunction: { treatmentType: 'ed', medications: [{ price: 'sildenafil-50-every-1', quantity: 6 }] },
  birth_control: { treatmentType: 'bc', medications: [{ price: 'norethindrone-035-every-1', quantity: 28 }] },
};

/** The clinician has chosen herself, where there is a usual treatment that may be right for the patient. */
export function prescribe(chat: Chat): KeptPlan | undefined {
  const { ownerId, memberId, caseId, subject } = chat;
  const account = accountById(ownerId) ?? refuse(404, 'no_such_person');
  const usual = USUAL[subject];
  const { name } = medicationOf({ items: usual?.medications ?? [], coupons: [] });
  if (!usual || !decideOn(patientOnRecord(ownerId, memberId), name, medicineAnswer(chat))) return undefined;
  return createPlan(account, {
    ...usual,
    drelmpyCaseId: caseId,
    shipping: { price: 'shipping-every-1', quantity: 1 },
  });
}

/**
 * The copy stands beside its source, which stays in the list. A plan that was still good gives way to its copy, which
 * takes over what is paid when no status is asked for.
 */
export function clonePlan(account: Account, planId: string | undefined, status?: TreatmentPlan['status']): KeptPlan {
  const source = planOf(account, planId);
  const { action_required, payment_info, ...plan } = source.plan;
  const beginsAnew = status !== undefined || isOver(source);
  const copy = keep({
    ...source,
    plan: { ...plan, ...newPlan(beginsAnew ? 'pending' : plan.status) },
    ...(beginsAnew && { subscription: undefined, orders: [], payment: undefined }),
  });
  if (!isOver(source)) endPlan(source, 'retired');
  if (copy.subscription) planNextPeriod(copy);
  return copy;
}

/** As its member sees it. In doubt it waits for the question before a medicine, which the yearly questions ask, too. */
export function toRecord(kept: KeptPlan): TreatmentPlan {
  const isInDoubt = kept.plan.status === 'active' && chatOfPlan(kept)?.isDoubted;
  return isInDoubt ? { action_required: { type: 'reassessment_required' }, ...kept.plan } : kept.plan;
}

export function planOf(account: Account, id: string | undefined): KeptPlan {
  const found = treatmentPlans.current.find((kept) => kept.ownerId === account.user._id && kept.plan.id === id);
  return found ?? refuse(404, 'plan_not_found');
}

/** The newest that has not ended, or else the newest. */
export function currentPlan(isMeant: (kept: KeptPlan) => boolean): KeptPlan | undefined {
  const plans = treatmentPlans.current.filter(isMeant);
  return plans.findLast((kept) => !isOver(kept)) ?? plans.at(-1);
}

/** A card that was refused for the next order is made good at once. A member can end a plan, and nothing else, by its status. */
export function changePlan(kept: KeptPlan, { shippingAddress, paymentMethod, status }: TreatmentPlanChanges): void {
  if (shippingAddress) kept.shippingAddress = shippingAddress;
  if (status && ENDED.includes(status)) endPlan(kept, status);
  if (!paymentMethod) return;
  kept.cardId = paymentMethod;
  const { subscription } = kept;
  if (!subscription || !isUnpaid(kept)) return;
  subscription.status = 'active';
  delete kept.plan.payment_info;
  payDue(kept);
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

const isOverdue = ({ subscription }: KeptPlan) => subscription !== undefined && subscription.periodEnd <= clock.now();

/** The plan ends with the period that is paid. */
export function cancelPlan(kept: KeptPlan): void {
  const subscription = runningSubscription(kept);
  if (isOverdue(kept)) stopPlan(kept, 'canceled');
  else subscription.endsWithPeriod = true;
}

export function resumePlan(kept: KeptPlan): void {
  runningSubscription(kept).endsWithPeriod = false;
}

function runningSubscription({ plan, subscription }: KeptPlan) {
  return plan.status === 'active' && subscription ? subscription : refuse(409, 'plan_not_active');
}

export function endPlan(kept: KeptPlan, status: TreatmentPlan['status']): void {
  kept.plan.status = status;
  delete kept.plan.action_required;
  if (kept.subscription) kept.subscription = { ...kept.subscription, status: 'canceled' };
}

/** Some days later they may be well again, and begin anew. */
export function wasTurnedDown(chat: Chat): boolean {
  const kept = currentPlan(({ plan }) => plan.case_id === chat.caseId);
  const isRefused = kept ? kept.plan.status === 'rejected' : chat.lastMedicineAnswer?.isClear === false;
  return isRefused && !medicineAnswer(chat);
}

/** What a case has ordered by mail, and what hasn't ended. */
export const runningPlansOf = (caseId: string): KeptPlan[] =>
  treatmentPlans.current.filter((kept) => kept.plan.case_id === caseId && !isOver(kept));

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

function payDue(kept: KeptPlan): void {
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
type Obstacle = 'unpaid' | 'in_doubt' | 'due_soon' | 'harmful';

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

/** The running plans, as the payments service lists them. */
export function treatmentSubscriptions(userId: string): Subscription[] {
  return treatmentPlans.current.flatMap((kept) => {
    const { ownerId, plan, subscription, items, coupons, cardId } = kept;
    if (ownerId !== userId || !subscription || subscription.status === 'canceled') return [];
    const { total, items: lines } = summarize(items, coupons);
    const { interval, interval_count } = lines[0]?.recurring ?? { interval: 'month', interval_count: 1 };
    return {
      id: plan.id,
      tag: plan.treatment_type,
      amount: total,
      next_billing_amount: total,
      currency: 'usd',
      interval,
      interval_count,
      cancel_at_period_end: subscription.endsWithPeriod,
      current_period_start: Math.floor(Date.parse(plan.create_at) / 1000),
      current_period_end: Math.floor(subscription.periodEnd / 1000),
      default_payment_method: cardId,
    };
  });
}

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

export function toInfo(kept: KeptPlan): TreatmentPlanInfo {
  const { plan, subscription } = kept;
  const hasNextOrder = !isOver(kept) && !subscription?.endsWithPeriod;
  return {
    medication_data: medicationOf(kept),
    order_preview: hasNextOrder ? nextOrder(kept) : undefined,
    info: plan.mail_order ? undefined : 'treatmentPlan.info.pickup',
    subscription_status: subscription?.status,
    subscription_cancel_at_period_end: subscription?.endsWithPeriod ?? false,
    subscription_current_period_end: subscription && new Date(subscription.periodEnd).toISOString(),
    allow_cancel: plan.status === 'active',
    allow_resume: plan.status === 'active',
  };
}

export function nextOrder(kept: KeptPlan): TreatmentOrderSummary {
  const { ownerId, items, coupons, cardId, subscription } = kept;
  const shipsAt = Math.max(subscription?.periodEnd ?? 0, clock.now()) + 2 * DAY;
  return {
    ...summarize(items, coupons),
    payment_method: paidWith(wallets.get(ownerId), cardId),
    shipping_address: addressOf(kept),
    estimated_shipping_date: toClinicDate(shipsAt),
  };
}

/** With the default card when none was chosen. */
export function paidWith(wallet: Wallet, cardId?: string): TreatmentOrderSummary['payment_method'] {
  const { card } = payingCard(wallet, cardId) ?? {};
  return card && { card: { brand: card.brand, last4: card.last4 } };
}

function isOver({ plan }: KeptPlan): boolean {
  return ENDED.includes(plan.status);
}

/** Good for a year, after which the member takes the assessment again. */
function newPlan(status: TreatmentPlan['status']) {
  const now = clock.now();
  const expires_at = new Date(now + 365 * DAY).toISOString();
  return { id: newId('plan'), status, create_at: new Date(now).toISOString(), expires_at };
}

function keep(kept: KeptPlan): KeptPlan {
  treatmentPlans.current.push(kept);
  clock.after(Date.parse(kept.plan.expires_at) - clock.now(), () => {
    if (!isOver(kept)) stopPlan(kept, 'expired');
  });
  return kept;
}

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

function planNextPeriod(kept: KeptPlan): void {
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

function addressOf({ ownerId, shippingAddress }: KeptPlan) {
  const { addresses = [] } = accountById(ownerId) ?? {};
  const usual = addresses.find(({ is_default }) => is_default) ?? addresses[0];
  const found = addresses.find(({ id }) => id === shippingAddress) ?? usual;
  return found && { address: { ...found.address } };
}
