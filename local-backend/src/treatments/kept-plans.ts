import type { SubscriptionStatus } from '#/wire/src/payments';
import type { PricedItem, TreatmentOrder, TreatmentPlan } from '#/wire/src/treatments';
import { type Chat, chats } from '../chats/chat';
import { seeded } from '../core/seeded';
import type { LedgerEntry } from '../payments/wallets';
import { summarize } from './order-summary';

export interface KeptPlan {
  ownerId: string;
  /** Who takes it. */
  memberId: string;
  plan: TreatmentPlan;
  items: PricedItem[];
  coupons: string[];
  /** Id of one of the account's addresses; the default one when absent. */
  shippingAddress?: string;
  /** The default card when absent. */
  cardId?: string;
  /** Once the member has accepted the plan. */
  subscription?: { status: SubscriptionStatus; periodEnd: number; endsWithPeriod: boolean };
  /** The newest first. */
  orders: TreatmentOrder[];
  /** Of the newest order. */
  payment?: LedgerEntry;
}

export const treatmentPlans = seeded<KeptPlan[]>(() => []);

export function medicationOf({ items, coupons }: Pick<KeptPlan, 'items' | 'coupons'>) {
  const {
    name = '',
    description = '',
    instructions = '',
    strength = '',
    unit = '',
  } = summarize(items, coupons).items.find(({ type }) => type === 'medication')?.data ?? {};
  return { name, description, instructions, strength, unit };
}

/** What somebody gets by mail until they cancel it. */
export const mailedTo = (memberId: string): string[] =>
  treatmentPlans.current
    .filter((kept) => kept.memberId === memberId && kept.subscription && goesOn(kept.subscription))
    .map((kept) => medicationOf(kept).name);

const goesOn = ({ status, endsWithPeriod }: NonNullable<KeptPlan['subscription']>) =>
  status !== 'canceled' && !endsWithPeriod;

export const ENDED: TreatmentPlan['status'][] = ['rejected', 'canceled', 'retired', 'expired'];

export function isOver({ plan }: KeptPlan): boolean {
  return ENDED.includes(plan.status);
}

export function endPlan(kept: KeptPlan, status: TreatmentPlan['status']): void {
  kept.plan.status = status;
  delete kept.plan.action_required;
  if (kept.subscription) kept.subscription = { ...kept.subscription, status: 'canceled' };
}

/** Whose medicine it is, and in which case. */
export const patientOf = ({ ownerId, memberId, plan }: KeptPlan) => ({ ownerId, memberId, caseId: plan.case_id });

export function chatOfPlan({ ownerId, plan }: Pick<KeptPlan, 'ownerId' | 'plan'>): Chat | undefined {
  return chats.current.find((chat) => chat.ownerId === ownerId && chat.caseId === plan.case_id);
}

/** What a case has ordered by mail, and what hasn't ended. */
export const runningPlansOf = (caseId: string): KeptPlan[] =>
  treatmentPlans.current.filter((kept) => kept.plan.case_id === caseId && !isOver(kept));
