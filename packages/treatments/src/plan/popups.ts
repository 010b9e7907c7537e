import { NavService } from '#/navigation/src/nav-service';
import type { ParamsOf } from '#/navigation/src/route-params';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';

/** The button closes the popup before it tries again. A payment without an answer may have been made. */
export async function showGenericProcessFailedPopup(tryAgain: () => void, isUnclear = false): Promise<void> {
  const answer = await ask({
    title: text(isUnclear ? 'payments.errors.no_answer_title' : 'treatmentPlan.genericProcessFailedPopup.title'),
    body: text(isUnclear ? 'payments.errors.no_answer_message' : 'treatmentPlan.genericProcessFailedPopup.message'),
    primaryButtonTitle: text('treatmentPlan.genericProcessFailedPopup.confirmText'),
    showClose: true,
  });
  if (answer === 'primary') tryAgain();
}

/** Nothing can be done with the plan any more: its screen closes. */
export async function showCanceledPopup(): Promise<void> {
  const answer = await ask({
    title: text('treatmentPlan.canceledPlanPopup.title'),
    body: text('treatmentPlan.canceledPlanPopup.message'),
    primaryButtonTitle: text('treatmentPlan.canceledPlanPopup.confirmText'),
  });
  if (answer) NavService.back();
}

/** Only the clinician can go on with the plan. */
export async function showNoAssessmentPopup(): Promise<void> {
  await ask({
    title: text('treatmentPlan.noAssessmentPopup.title'),
    body: text('treatmentPlan.noAssessmentPopup.message'),
    primaryButtonTitle: text('common.ok'),
  });
}

/** Whether the member wants to pay with another card. */
export async function showPaymentProcessFailedPopup(): Promise<boolean> {
  const answer = await ask({
    title: text('treatmentPlan.paymentFailedPopup.title'),
    body: text('treatmentPlan.paymentFailedPopup.message'),
    primaryButtonTitle: text('treatmentPlan.paymentFailedPopup.confirmText'),
    secondaryButtonTitle: text('treatmentPlan.paymentFailedPopup.cancelText'),
  });
  return answer === 'primary';
}

/** The next order is not paid with this card either. Whether the member wants to try a third one. */
export async function showStillUnpaidPopup(): Promise<boolean> {
  const answer = await ask({
    title: text('treatmentPlan.paymentFailedPopup.title'),
    body: text('treatmentPlan.stillUnpaidPopup.message'),
    primaryButtonTitle: text('treatmentPlan.paymentFailedPopup.confirmText'),
    secondaryButtonTitle: text('treatmentPlan.paymentFailedPopup.cancelText'),
  });
  return answer === 'primary';
}

/** Nothing when the member closes the popup without an answer. */
export async function showMedicalConfirmationPopup(): Promise<'unchanged' | 'changed' | undefined> {
  const answer = await ask({
    body: text('treatmentPlan.medicalConfirmationPopup.body'),
    primaryButtonTitle: text('treatmentPlan.medicalConfirmationPopup.primaryButton'),
    secondaryButtonTitle: text('treatmentPlan.medicalConfirmationPopup.secondaryButton'),
    bodyTextAlignment: 'center',
    showClose: true,
    analyticsScreenName: ScreenViewTargets.MEDICAL_CONFIRMATION_POPUP,
  });
  if (!answer) return undefined;
  const isUnchanged = answer === 'primary';
  track(isUnchanged ? ButtonPressTargets.MEDICAL_CONDITION_UNCHANGED : ButtonPressTargets.MEDICAL_CONDITION_CHANGED);
  return isUnchanged ? 'unchanged' : 'changed';
}

/** Whoever waits for the flow hears of it in the turn in which its screen closes. */
export async function showLeaveTreatmentFlowPopup(leave: () => void, onLeft?: () => void): Promise<void> {
  const answer = await ask({
    title: text('treatmentPlan.leaveTreatmentFlowPopup.title'),
    body: text('treatmentPlan.leaveTreatmentFlowPopup.body'),
    primaryButtonTitle: text('treatmentPlan.leaveTreatmentFlowPopup.primaryButton'),
    secondaryButtonTitle: text('treatmentPlan.leaveTreatmentFlowPopup.secondaryButton'),
    bodyTextAlignment: 'center',
    analyticsScreenName: ScreenViewTargets.LEAVE_TREATMENT_FLOW_POPUP,
  });
  if (answer === 'secondary') track(ButtonPressTargets.TREATMENT_PREFERENCES_SCREEN_EXIT_CANCELED);
  if (answer !== 'primary') return;
  track(ButtonPressTargets.TREATMENT_PREFERENCES_SCREEN_EXIT_CONFIRMED);
  leave();
  onLeft?.();
}

export function showMedicationSelectInfo(): void {
  NavService.navigate(Routes.PopupModal, {
    title: text('treatmentSelect.medication_select.info_title'),
    body: text('treatmentSelect.medication_select.info'),
    bodyTextAlignment: 'center',
    showClose: true,
  });
}

type Popup = Omit<ParamsOf<typeof Routes.PopupModal>, 'onPressPrimary' | 'onPressSecondary'>;

/** The popup is closed when this resolves with the button that was pressed, if any. */
export async function ask(popup: Popup): Promise<'primary' | 'secondary' | undefined> {
  const shown = await showUntilDone<'primary' | 'secondary'>(({ onDone }) =>
    NavService.navigate(Routes.PopupModal, {
      ...popup,
      onPressPrimary: () => onDone('primary'),
      onPressSecondary: () => onDone('secondary'),
    }),
  );
  shown?.leave();
  return shown?.result;
}

function text(key: TextKey): string | undefined {
  return Container.getInstance(Ids.Content).getString(key);
}

function track(target: string): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(target);
}
