import { TreatmentPlanStatus } from '#/wire/src/treatments';
import type { TreatmentPlan } from '../records/treatment-plan';

const ENDED: TreatmentPlanStatus[] = [
  TreatmentPlanStatus.EXPIRED,
  TreatmentPlanStatus.CANCELED,
  TreatmentPlanStatus.REJECTED,
  TreatmentPlanStatus.RETIRED,
];

export const isLive = ({ status }: { status: TreatmentPlanStatus }): boolean => !ENDED.includes(status);

/**
 * Which plan of a case a member sees. An assessment copies a plan and leaves the old one in the list, so one that has
 * ended only counts where there is no other. Of several the earliest does.
 */
export function choosePlan(plans: TreatmentPlan[]): TreatmentPlan | undefined {
  const live = plans.filter(isLive);
  const [earliest] = [...(live.length ? live : plans)].sort(
    (one, other) => one.createdAt.getTime() - other.createdAt.getTime(),
  );
  return earliest;
}
