import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { PricedItem, TreatmentType } from '#/wire/src/treatments';
import {
  type AdditionalItem,
  type Choices,
  createAvailableQuantities,
  createChoicesFromResponse,
  isSameInterval,
  type MedicationOption,
  type MedicationPriceData,
  type QuantityItemData,
  type ShippingOption,
} from '../records/options';
import { createSummaryDataFromResponse, type SummaryData, type SummaryItem, SummaryItemType } from '../records/summary';

const log = createLogger('treatments/src/preferences/treatment-choice');

/** A whole choice, ready to be ordered. */
export interface PreferencesData {
  medicationPrice: MedicationPriceData;
  shipping: ShippingOption;
  quantity: QuantityItemData;
  /** What else is billed at the interval of the shipping. */
  additionalItems: AdditionalItem[];
  /** What is charged at each interval, once it is known. */
  total?: SummaryItem;
}

/** The medication, its quantity and its shipping, with the price that the service names for them. */
export class TreatmentChoice {
  choices: Choices | 'loading' | 'failed' = 'loading';
  selectedMedication: MedicationOption | undefined = undefined;
  /** None is selected at -1. */
  selectedQuantityIndex = -1;
  selectedShippingOptionIndex = 0;
  summaryData: SummaryData | undefined = undefined;
  /** While a price is "loading", the one on the screen is that of the former choice. */
  summaryState: 'current' | 'loading' | 'failed' = 'loading';

  private readonly loads = new NewestRun();
  private readonly previews = new NewestRun();

  constructor(readonly treatmentType: TreatmentType) {
    makeObservable(this, {
      choices: observableRef,
      selectedMedication: observableRef,
      selectedQuantityIndex: observable,
      selectedShippingOptionIndex: observable,
      summaryData: observableRef,
      summaryState: observable,
      isLoading: computed,
      shippingOption: computed,
      medicationPriceData: computed,
      availableQuantities: computed,
      preferences: computed,
      updateMedication: action,
      onShippingOptionSelected: action,
      onQuantitySelected: action,
    });
  }

  get isLoading(): boolean {
    return this.choices === 'loading';
  }

  /** Those that can be shipped at all. */
  get medicationOptions(): MedicationOption[] {
    const { choices } = this;
    return typeof choices === 'object'
      ? choices.medications.filter((medication) => this.getShippingOptions(medication).length > 0)
      : [];
  }

  /** Those that the medication has a price for. */
  get availableShippingOptions(): ShippingOption[] {
    return this.selectedMedication ? this.getShippingOptions(this.selectedMedication) : [];
  }

  get recommendedMedication(): MedicationOption | undefined {
    return this.medicationOptions.find(({ isRecommended }) => isRecommended) ?? this.medicationOptions[0];
  }

  get shippingOption(): ShippingOption | undefined {
    return this.availableShippingOptions[this.selectedShippingOptionIndex];
  }

  get medicationPriceData(): MedicationPriceData | undefined {
    return this.selectedMedication && findPrice(this.selectedMedication, this.shippingOption);
  }

  get availableQuantities(): QuantityItemData[] {
    const { selectedMedication, medicationPriceData } = this;
    return selectedMedication && medicationPriceData
      ? createAvailableQuantities(selectedMedication, medicationPriceData)
      : [];
  }

  /** Nothing while a part of the choice is missing. */
  get preferences(): PreferencesData | undefined {
    const { medicationPriceData: medicationPrice, shippingOption: shipping, choices } = this;
    const quantity = this.availableQuantities[this.selectedQuantityIndex];
    if (!medicationPrice || !shipping || !quantity || typeof choices !== 'object') return undefined;
    const additionalItems = choices.additionalItems.filter((item) =>
      isSameInterval(item.recurring, shipping.recurring),
    );
    const total = this.summaryState === 'current' ? this.summaryData?.items.find(isTotal) : undefined;
    return { medicationPrice, shipping, quantity, additionalItems, total };
  }

  readonly fetchData = async (): Promise<void> => {
    const isNewest = this.loads.start();
    runInAction(() => (this.choices = 'loading'));
    try {
      const choices = createChoicesFromResponse(await api.getTreatmentPlanOptions(this.treatmentType));
      if (!isNewest()) return;
      runInAction(() => {
        this.choices = choices;
        if (!this.selectedMedication && this.recommendedMedication) this.updateMedication(this.recommendedMedication);
        if (!this.selectedMedication) this.choices = 'failed';
      });
      await this.fetchSummary();
    } catch (error) {
      log.error('The treatments on offer were not loaded', error);
      if (isNewest()) runInAction(() => (this.choices = 'failed'));
    }
  };

  /** With the usual quantity, and shipped as before where the medication has a price for that. */
  updateMedication(medication: MedicationOption): void {
    const { shippingOption } = this;
    this.selectedMedication = medication;
    this.selectedShippingOptionIndex = shippingOption
      ? Math.max(0, this.availableShippingOptions.indexOf(shippingOption))
      : 0;
    const quantities = medication.availableQuantities;
    this.selectedQuantityIndex = quantities.length === 1 ? 0 : quantities.indexOf(medication.defaultQuantity);
  }

  async onShippingOptionSelected(index: number): Promise<void> {
    this.selectedShippingOptionIndex = index;
    await this.fetchSummary();
  }

  async onQuantitySelected(index: number): Promise<void> {
    this.selectedQuantityIndex = index;
    await this.fetchSummary();
  }

  /** False when the price of the present choice could not be had. A choice that lacks its quantity has none yet. */
  readonly fetchSummary = async (): Promise<boolean> => {
    const isNewest = this.previews.start();
    const { preferences } = this;
    runInAction(() => {
      this.summaryState = 'loading';
      if (!preferences) this.summaryData = undefined;
    });
    if (!preferences) return true;
    try {
      const { items, coupon } = createSummaryPreviewPayloadRequest(preferences);
      const preview = await api.fetchTreatmentPlanSummaryPreview(items, coupon);
      // An empty record would pass for a free treatment.
      if (typeof preview?.total !== 'number') throw new Error('The answer names no price');
      const summaryData = createSummaryDataFromResponse(preview);
      if (isNewest()) runInAction(() => Object.assign(this, { summaryData, summaryState: 'current' }));
      return true;
    } catch (error) {
      log.error('The price of a treatment was not loaded', error);
      if (isNewest()) runInAction(() => (this.summaryState = 'failed'));
      return false;
    }
  };

  private getShippingOptions(medication: MedicationOption): ShippingOption[] {
    const { choices } = this;
    return typeof choices === 'object' ? choices.shippingOptions.filter((option) => findPrice(medication, option)) : [];
  }

  dispose(): void {
    this.loads.drop();
    this.previews.drop();
  }
}

export function createSummaryPreviewPayloadRequest(preferences: PreferencesData) {
  return { items: toOrderedItems(preferences), coupon: preferences.shipping.coupon?.id };
}

/** The medication for the whole interval, the shipping, and what comes with them. */
export function toOrderedItems({
  medicationPrice,
  shipping,
  quantity,
  additionalItems,
}: PreferencesData): [medication: PricedItem, shipping: PricedItem, ...rest: PricedItem[]] {
  const doses = quantity.numberOfDose * shipping.recurring.intervalCount;
  return [
    { price: medicationPrice.id, quantity: doses || 1 },
    { price: shipping.priceId, quantity: 1 },
    ...additionalItems.map(({ id }) => ({ price: id, quantity: 1 })),
  ];
}

const isTotal = ({ type }: SummaryItem) => type === SummaryItemType.TOTAL;

function findPrice({ prices }: MedicationOption, shipping: ShippingOption | undefined) {
  return shipping && prices.find(({ pricePerDose }) => isSameInterval(pricePerDose.recurring, shipping.recurring));
}
