import { parseDate } from '#/utils/src/dates/parse-date';
import type { SubscriptionStatus } from '#/wire/src/payments';
import {
  type TreatmentPlan as PlanResponse,
  TreatmentActionRequiredTypeResponse,
  type TreatmentPlanStatus,
  TreatmentType,
  type TreatmentTypeBody,
} from '#/wire/src/treatments';

export const TreatmentPlanActionRequiredType = TreatmentActionRequiredTypeResponse;
export type TreatmentPlanActionRequiredType = TreatmentActionRequiredTypeResponse;

/** A medication subscription for one case of the member. */
export interface TreatmentPlan {
  id: string;
  caseId: string;
  status: TreatmentPlanStatus;
  treatmentType: TreatmentType;
  expiresAt: Date;
  createdAt: Date;
  /** What the member must do before the plan can go on; without a type when only a later app knows it. */
  actionRequired?: { type?: TreatmentPlanActionRequiredType };
  /** The card was refused, and nothing is sent before another one pays. */
  isUnpaid: boolean;
  /** Only such a plan has orders. */
  mailOrder: boolean;
}

/** What the service says of the subscription behind an accepted plan. */
export interface PlanSubscription {
  subscriptionStatus?: SubscriptionStatus;
  cancelAtPeriodEnd?: boolean;
  currentPeriodEnd?: string;
  allowResume?: boolean;
}

const TYPES: Record<TreatmentTypeBody, TreatmentType> = {
  ed: TreatmentType.ERECTILE_DYSFUNCTION,
  bc: TreatmentType.BIRTH_CONTROL,
};

export function createTreatmentPlanFromResponse(plan: PlanResponse): TreatmentPlan {
  const action = plan.action_required?.type;
  return {
    id: plan.id,
    caseId: plan.case_id,
    status: plan.status,
    treatmentType: TYPES[plan.treatment_type] ?? TreatmentType.ERECTILE_DYSFUNCTION,
    expiresAt: parseDate(plan.expires_at) ?? new Date(),
    createdAt: parseDate(plan.create_at) ?? new Date(),
    actionRequired: action && { type: Object.values(TreatmentPlanActionRequiredType).find((type) => type === action) },
    isUnpaid: plan.payment_info?.status === 'failure',
    mailOrder: plan.mail_order === true,
  };
}

export const TreatmentSymptom = {
  ERECTILE_DYSFUNCTION: 'erectile_dysfunction',
  BIRTH_CONTROL: 'birth_control',
} as const;

export function getSymptomCodeForTreatmentPlan(treatmentType: TreatmentType | undefined): string | undefined {
  if (treatmentType === TreatmentType.ERECTILE_DYSFUNCTION) return TreatmentSymptom.ERECTILE_DYSFUNCTION;
  return treatmentType === TreatmentType.BIRTH_CONTROL ? TreatmentSymptom.BIRTH_CONTROL : undefined;
}
