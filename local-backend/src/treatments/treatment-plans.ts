import type { Subscription } from '#/wire/src/payments';
import type {
  NewTreatmentPlan,
  TreatmentOrderSummary,
  TreatmentPlan,
  TreatmentPlanChanges,
  TreatmentPlanInfo,
} from '#/wire/src/treatments';
import type { Chat } from '../chats/chat';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { payingCard } from '../payments/ledger';
import { type Wallet, wallets } from '../payments/wallets';
import { type Account, accountById } from '../people/accounts';
import { decideOn } from '../prescribing/decide-on';
import { medicineAnswer } from '../prescribing/medicine-check';
import { patientOnRecord } from '../prescribing/patient-on-record';
import { toClinicDate } from '../visits/clinic-time';
import { chatOfPlan, ENDED, endPlan, isOver, type KeptPlan, medicationOf, treatmentPlans } from './kept-plans';
import { summarize } from './order-summary';
import { addressOf, isOverdue, isUnpaid, mayGoOn, payDue, planNextPeriod, stopPlan } from './parcels';

const DAY = 24 * 60 * 60 * 1000;

/** Approved where that is right, and else over, unless an answer is missing. */
export function decidePlan(kept: KeptPlan): boolean | 'ask' {
  const isRight = mayGoOn(kept);
  if (isRight !== 'ask') kept.plan.status = isRight ? 'approved' : 'rejected';
  return isRight;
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

/** Some days later they may be well again, and begin anew. */
export function wasTurnedDown(chat: Chat): boolean {
  const kept = currentPlan(({ plan }) => plan.case_id === chat.caseId);
  const isRefused = kept ? kept.plan.status === 'rejected' : chat.lastMedicineAnswer?.isClear === false;
  return isRefused && !medicineAnswer(chat);
}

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
