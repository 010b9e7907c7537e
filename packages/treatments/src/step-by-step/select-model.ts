import { action, computed, makeObservable, observableRef } from 'mobx';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { FrequencyType, type TreatmentType } from '#/wire/src/treatments';
import { showLeaveTreatmentFlowPopup } from '../plan/popups';
import { type PreferencesData, TreatmentChoice } from '../preferences/treatment-choice';
import type { MedicationOption } from '../records/options';
import {
  type ExitCode,
  exits,
  QuantitySelectExitCodes,
  ShippingSelectExitCodes,
  screenCompletions,
  type TreatmentScreen,
  TreatmentScreens,
} from './treatment-steps';

/** The choice of a treatment one question at a time. The steps on the way here are kept, so that back retraces them. */
export class TreatmentSelectModelImplementation extends TreatmentChoice {
  steps: TreatmentScreen[] = [TreatmentScreens.MEDICATION_INTRO];

  constructor(
    treatmentType: TreatmentType,
    private readonly onDone: (preferences: PreferencesData) => void,
    private readonly onCancel?: () => void,
  ) {
    super(treatmentType);
    makeObservable(this, { steps: observableRef, step: computed, getNextScreen: action, onBackPress: action });
    void this.fetchData();
  }

  get step(): TreatmentScreen {
    return this.steps.at(-1) ?? TreatmentScreens.MEDICATION_INTRO;
  }

  get completion(): number {
    return screenCompletions[this.step];
  }

  /** Only from the step that is shown: the second tap on its button comes too late. */
  getNextScreen(code: ExitCode): void {
    const { from, to } = exits[code];
    if (this.step !== from) return;
    if (to) this.steps = [...this.steps, this.isQuantitySettled(to) ? TreatmentScreens.SHIPPING_SELECT : to];
    else this.onContinueButtonPressed();
  }

  /** A medication that is taken every day has one quantity. */
  private isQuantitySettled(next: TreatmentScreen): boolean {
    return next === TreatmentScreens.QUANTITY_SELECT && this.selectedMedication?.frequency === FrequencyType.DAILY;
  }

  override updateMedication(medication: MedicationOption): void {
    super.updateMedication(medication);
    if (this.selectedQuantityIndex < 0) this.selectedQuantityIndex = 0;
  }

  /** The price is only asked for once the shipping is known, too. */
  selectQuantity(index: number): void {
    this.selectedQuantityIndex = index;
    this.getNextScreen(QuantitySelectExitCodes.QUANTITY_SELECTED);
  }

  selectShipping(index: number): void {
    void this.onShippingOptionSelected(index);
    this.getNextScreen(ShippingSelectExitCodes.SHIPPING_SELECTED);
  }

  onBackPress(leave: () => void): void {
    if (this.steps.length > 1) this.steps = this.steps.slice(0, -1);
    else void this.askToLeave(leave);
  }

  private readonly askToLeave = oneRunAtATime((leave: () => void): Promise<void> => {
    this.track(ButtonPressTargets.TREATMENT_PREFERENCES_SCREEN_EXIT);
    return showLeaveTreatmentFlowPopup(leave, this.onCancel);
  });

  private onContinueButtonPressed(): void {
    const { preferences } = this;
    if (!preferences) return;
    this.track(ButtonPressTargets.TREATMENT_PREFERENCES_SCREEN_CONTINUE);
    this.onDone(preferences);
  }

  private track(target: string): void {
    void Container.getInstance(Ids.Analytics).trackButtonPress(target, { planName: this.treatmentType });
  }
}

/** What each step's page gets. */
export interface StepProps {
  model: TreatmentSelectModelImplementation;
}
