import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { showErrorPopupModal } from '#/payments/src/show-error-popup-modal';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import type { TreatmentType } from '#/wire/src/treatments';
import { showLeaveTreatmentFlowPopup } from '../plan/popups';
import type { MedicationOption } from '../records/options';
import { getPlanNameFromTreatmentType } from '../texts/treatments';
import { type PreferencesData, TreatmentChoice } from './treatment-choice';

/** The choice of a treatment on one page. */
export class TreatmentPreferencesModelImplementation extends TreatmentChoice {
  constructor(
    treatmentType: TreatmentType,
    private readonly onDone: (preferences: PreferencesData) => void,
    private readonly onCancel?: () => void,
  ) {
    super(treatmentType);
    void this.fetchData();
  }

  readonly onPreferSomethingElseButtonPressed = oneRunAtATime(async (): Promise<void> => {
    const { medicationOptions, selectedMedication } = this;
    const list = await showUntilDone(({ onDone }) =>
      NavService.navigate(Routes.SelectMedicationScreen, {
        medicationOptions,
        selectedMedication,
        onMedicationChanged: async (medication) => {
          if (await this.onMedicationChanged(medication)) onDone();
        },
      }),
    );
    list?.leave();
  });

  readonly onBackPress = oneRunAtATime((leave: () => void): Promise<void> => {
    this.track(ButtonPressTargets.TREATMENT_PREFERENCES_SCREEN_EXIT);
    return showLeaveTreatmentFlowPopup(leave, this.onCancel);
  });

  readonly onContinueButtonPressed = (): void => {
    const { preferences } = this;
    if (!preferences) return;
    this.track(ButtonPressTargets.TREATMENT_PREFERENCES_SCREEN_CONTINUE);
    this.onDone(preferences);
  };

  /** False, and told so, while the price of the medication can't be had: the list stays open for another try. */
  private async onMedicationChanged(medication: MedicationOption): Promise<boolean> {
    const planName = getPlanNameFromTreatmentType(this.treatmentType);
    void Container.getInstance(Ids.Analytics).trackFunnelEvent(ButtonPressTargets.MEDICATION_SELECTED, { planName });
    this.updateMedication(medication);
    const hasPrice = await this.fetchSummary();
    if (!hasPrice) showErrorPopupModal();
    return hasPrice;
  }

  private track(target: string): void {
    void Container.getInstance(Ids.Analytics).trackButtonPress(target, { planName: this.treatmentType });
  }
}
