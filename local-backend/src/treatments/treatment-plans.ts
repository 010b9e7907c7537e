import type {
  NewTreatmentPlan,
  PricedItem,
  SummaryItem,
  TreatmentOrderSummary,
  TreatmentPlan,
  TreatmentPlanChanges,
} from '#/wire/src/treatments';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { seeded } from '../core/seeded';
import type { Account } from '../people/accounts';
import { treatmentOptions } from './treatment-options';

export interface KeptPlan {
  ownerId: string;
  plan: TreatmentPlan;
  items: PricedItem[];
  coupons: string[];
  shippingAddress?: string;
}

const YEAR = 365 * 24 * 60 * 60 * 1000;

export const treatmentPlans = seeded<KeptPlan[]>(() => []);

export function createPlan(account: Account, order: Partial<NewTreatmentPlan>): KeptPlan {
  const now = Date.now();
  const kept: KeptPlan = {
    ownerId: account.user._id,
    plan: {
      id: newId('plan'),
      case_id: order.drelmpyCaseId ?? '',
      status: 'created',
      treatment_type: order.treatmentType ?? 'ed',
      create_at: new Date(now).toISOString(),
      expires_at: new Date(now + YEAR).toISOString(),
      action_required: { type: 'enable_assessment' },
    },
    items: [...(order.medications ?? []), ...(order.shipping ? [order.shipping] : [])],
    coupons: order.coupons ?? [],
    shippingAddress: order.shippingAddress,
  };
  treatmentPlans.current.push(kept);
  return kept;
}

/** The copy stands beside its source, which stays in the list. */
export function clonePlan(
  account: Account,
  planId: string | undefined,
  status: TreatmentPlan['status'],
): TreatmentPlan {
  const source = planOf(account, planId);
  const { action_required, ...plan } = source.plan;
  const copy = { ...source, plan: { ...plan, id: newId('plan'), status, create_at: new Date().toISOString() } };
  treatmentPlans.current.push(copy);
  return copy.plan;
}

export function planOf(account: Account, id: string | undefined): KeptPlan {
  const found = treatmentPlans.current.find((kept) => kept.ownerId === account.user._id && kept.plan.id === id);
  return found ?? refuse(404, 'plan_not_found');
}

export function changePlan(kept: KeptPlan, { shippingAddress, status }: TreatmentPlanChanges): TreatmentPlan {
  if (shippingAddress) kept.shippingAddress = shippingAddress;
  if (status) kept.plan.status = status;
  return kept.plan;
}

export function summarize(items: PricedItem[], coupons: string[]): TreatmentOrderSummary {
  const lines = items.map(toSummaryItem);
  const sum = lines.reduce((total, { amount }) => total + amount, 0);
  const discounts = treatmentOptions.coupons
    .filter(({ id }) => coupons.includes(id))
    .map(({ name, discount }) => ({ name, amount: Math.round((sum * discount) / 100), currency: 'usd' }));
  const total = discounts.reduce((left, { amount }) => left - amount, sum);
  return { items: lines, discounts, total };
}

function toSummaryItem({ price: priceId, quantity }: PricedItem): SummaryItem {
  for (const { medication_data: data, prices } of treatmentOptions.medications) {
    const price = prices.find(({ id }) => id === priceId);
    if (price) {
      const { currency, recurring } = price;
      return { type: 'medication', data, quantity, amount: price.amount * quantity, currency, recurring };
    }
  }
  const shipping = treatmentOptions.shipping.options.find(({ id }) => id === priceId);
  if (!shipping) return refuse(400, 'unknown_price');
  const { amount, currency, recurring } = shipping;
  return { type: 'shipping', quantity, amount: amount * quantity, currency, recurring };
}
