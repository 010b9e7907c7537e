import { action, computed, makeObservable, observableRef } from 'mobx';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { FrequencyType, type TreatmentType } from '#/wire/src/treatments';
import { showLeaveTreatmentFlowPopup } from '../plan/popups';
import { forgetChoice, type PreferencesData, TreatmentChoice } from '../preferences/treatment-choice';
import type { MedicationOption } from '../records/options';

export const TreatmentScreens = {
  MEDICATION_INTRO: 'medication_intro',
  MEDICATION_SELECT: 'medication_select',
  QUANTITY_SELECT: 'quantity_select',
  SHIPPING_SELECT: 'shipping_select',
  SUMMARY: 'summary',
} as const;
export type TreatmentScreen = (typeof TreatmentScreens)[keyof typeof TreatmentScreens];

const ORDER = Object.values(TreatmentScreens);

/** The choice of a treatment one question at a time. The steps on the way here are kept, so that back retraces them. */
export class TreatmentSelectModelImplementation extends TreatmentChoice {
  steps: TreatmentScreen[] = [TreatmentScreens.MEDICATION_INTRO];

  constructor(
    treatmentType: TreatmentType,
    private readonly onDone: (preferences: PreferencesData) => void,
    private readonly onCancel?: () => void,
  ) {
    super(treatmentType);
    makeObservable(this, { steps: observableRef, step: computed, navigateToScreen: action, onBackPress: action });
    void this.fetchData();
  }

  get step(): TreatmentScreen {
    return this.steps.at(-1) ?? TreatmentScreens.MEDICATION_INTRO;
  }

  /** From 0 to 1. No step fills the bar: the order still follows. */
  get completion(): number {
    return ORDER.indexOf(this.step) / (ORDER.length + 1);
  }

  /** Only from the step that is shown: the second tap on its button comes too late. */
  navigateToScreen(from: TreatmentScreen, to: TreatmentScreen): void {
    if (this.step === from) this.steps = [...this.steps, to];
  }

  /** A medication that is taken every day has one quantity. */
  continueWithMedication(from: TreatmentScreen): void {
    const isDaily = this.selectedMedication?.frequency === FrequencyType.DAILY;
    this.navigateToScreen(from, isDaily ? TreatmentScreens.SHIPPING_SELECT : TreatmentScreens.QUANTITY_SELECT);
  }

  override updateMedication(medication: MedicationOption): void {
    super.updateMedication(medication);
    if (this.selectedQuantityIndex < 0) this.selectedQuantityIndex = 0;
  }

  /** The price is only asked for once the shipping is known, too. */
  selectQuantity(index: number): void {
    this.selectedQuantityIndex = index;
    this.navigateToScreen(TreatmentScreens.QUANTITY_SELECT, TreatmentScreens.SHIPPING_SELECT);
  }

  selectShipping(index: number): void {
    void this.onShippingOptionSelected(index);
    this.navigateToScreen(TreatmentScreens.SHIPPING_SELECT, TreatmentScreens.SUMMARY);
  }

  onBackPress(leave: () => void): void {
    if (this.steps.length > 1) this.steps = this.steps.slice(0, -1);
    else void this.askToLeave(leave);
  }

  private readonly askToLeave = oneRunAtATime((leave: () => void): Promise<void> => {
    this.track(ButtonPressTargets.TREATMENT_PREFERENCES_SCREEN_EXIT);
    return showLeaveTreatmentFlowPopup(leave, () => {
      forgetChoice(this.treatmentType);
      this.onCancel?.();
    });
  });

  onContinueButtonPressed(): void {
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
