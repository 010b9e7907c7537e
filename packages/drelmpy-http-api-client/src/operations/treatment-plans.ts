import { get, post, put } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import type { BhResults } from '#/wire/src/questionnaires';
import type {
  NewTreatmentPlan,
  PricedItem,
  TreatmentOptions,
  TreatmentOrder,
  TreatmentOrderSummary,
  TreatmentPlan,
  TreatmentPlanChanges,
  TreatmentPlanInfo,
  TreatmentPlanStatus,
  TreatmentType,
} from '#/wire/src/treatments';

/** Medication by subscription. */
export const treatmentPlans = {
  getTreatmentPlanOptions: (treatmentType: TreatmentType) =>
    get<TreatmentOptions>(path`/api/v2/treatment-plans/${treatmentType}/options`),

  /** Of one case, or of all. */
  getUserTreatmentPlans: (caseId?: string) => get<TreatmentPlan[]>('/api/v2/treatment-plans', { params: { caseId } }),

  createTreatmentPlan: (plan: NewTreatmentPlan) => post<TreatmentPlan>('/api/v2/treatment-plans', plan),

  cloneTreatmentPlan: (request: { planId: string; status?: TreatmentPlanStatus }) =>
    post<TreatmentPlan>('/api/v2/treatment-plans/clone', request),

  updateTreatmentPlan: (planId: string, changes: TreatmentPlanChanges) =>
    put<TreatmentPlan>(path`/api/v2/treatment-plans/${planId}`, changes),

  cancelTreatmentPlan: (planId: string) => post<TreatmentPlan>(path`/api/v2/treatment-plans/${planId}/cancel`),

  resumeTreatmentPlan: (planId: string) => post<TreatmentPlan>(path`/api/v2/treatment-plans/${planId}/resume`),

  /** 402: the card was refused. */
  acceptTreatmentPlan: (planId: string) => post<TreatmentPlan>(path`/api/v2/treatment-plans/${planId}/accept`),

  fetchTreatmentPlanSummaryPreview: (items: PricedItem[], coupon?: string) =>
    post<TreatmentOrderSummary>('/api/v2/treatment-plans/orders/preview', { items, coupon }),

  getTreatmentPlanInfo: (planId: string) => get<TreatmentPlanInfo>(path`/api/v2/treatment-plans/${planId}/info`),

  fetchTreatmentPlanUpcomingOrderSummary: (planId: string) =>
    get<TreatmentOrderSummary>(path`/api/v2/treatment-plans/${planId}/orders/upcoming`),

  /** The current order first. */
  fetchTreatmentPlanOrders: (planId: string) => get<TreatmentOrder[]>(path`/api/v2/treatment-plans/${planId}/orders`),

  getBhResults: () => get<BhResults>('/api/v2/treatment-plans/bh-results'),
};
