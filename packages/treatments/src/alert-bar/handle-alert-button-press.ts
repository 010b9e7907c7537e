import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { triggerWebflowForTreatmentPlan } from '../plan/assessment';
import { showMedicalConfirmationPopup } from '../plan/popups';
import { CANCELED, TreatmentPlanService } from '../plan/treatment-plan-service';
import type { PlanSubscription, TreatmentPlan } from '../records/treatment-plan';
import { getSuccessScreenContent } from '../texts/treatments';
import { TreatmentPlanAlertBarType as Alert, getAlertBarTypeForTreatmentPlan } from './alert';

interface Pressed {
  treatmentPlan: TreatmentPlan;
  /** The same that the bar was given, so that the press acts on what is shown. */
  subscription?: PlanSubscription;
  chatId?: string;
  onAcceptedLater?: () => void;
}

/**
 * Does what the plan's alert asks for. Resolves with false once that has accepted the plan. Rejects when the member
 * leaves it undone, or when it fails; the member has been told then.
 */
export async function handleAlertButtonPress(pressed: Pressed): Promise<unknown> {
  const { treatmentPlan: plan, subscription, chatId, onAcceptedLater } = pressed;
  const actionType = getAlertBarTypeForTreatmentPlan(plan, subscription);
  if (!actionType) return undefined;
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.ALERT_BAR_CTA, { actionType });
  switch (actionType) {
    case Alert.PAYMENT_FAILURE:
      return TreatmentPlanService.handleUpdatePaymentMethod(plan);
    case Alert.CANCEL_REQUESTED:
      return TreatmentPlanService.resumeTreatmentPlan(plan);
    case Alert.ENABLE_ASSESSMENT:
    case Alert.REASSESSMENT_REQUIRED:
      return triggerWebflowForTreatmentPlan(plan, actionType, chatId);
    case Alert.MEDICAL_CONFIRMATION_REQUIRED:
      return confirmMedicalCondition(plan, chatId, onAcceptedLater);
    case Alert.WAIT_TO_DOCTOR:
      return showPendingPage(plan);
    default:
      return undefined;
  }
}

export function showPendingPage({ treatmentType }: TreatmentPlan): void {
  const data = getSuccessScreenContent(treatmentType);
  if (data) NavService.navigate(Routes.SuccessScreen, { data });
}

/** A changed condition needs a new assessment; the promise then gives true. */
async function confirmMedicalCondition(
  treatmentPlan: TreatmentPlan,
  chatId: string | undefined,
  onAcceptedLater: (() => void) | undefined,
): Promise<boolean> {
  const answer = await showMedicalConfirmationPopup();
  if (!answer) throw new Error(CANCELED);
  if (answer === 'changed') NavService.navigate(Routes.TakeAssessmentScreen, { treatmentPlan, chatId });
  else await TreatmentPlanService.handleAcceptPlan(treatmentPlan, onAcceptedLater);
  return answer === 'changed';
}
