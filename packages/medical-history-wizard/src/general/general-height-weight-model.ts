import { action, makeObservable, observable, observableRef } from 'mobx';
import { MeasurementUnit } from '#/wire/src/profile';
import type { Store } from '../store';
import {
  getImperialHeightFromMetric,
  getImperialWeightFromMetric,
  getMetricHeightFromImperial,
  getMetricWeightFromImperial,
  readAmount,
} from './conversions';
import { generalQuestion, type Measure, measureOf, sendAnswer, trySaving } from './general-information';

export const MetricSystem = { Imperial: 'imperial', Metric: 'metric' } as const;
export type MetricSystem = (typeof MetricSystem)[keyof typeof MetricSystem];

const MIN_CENTIMETRES = 20;
const MAX_CENTIMETRES = 272;
const MAX_WEIGHT = 9999;

/** An amount in the system in which it was typed, picked or stored. An imperial height counts inches. */
interface Given {
  text: string;
  system: MetricSystem;
}

const NOTHING: Given = { text: '', system: MetricSystem.Imperial };

/**
 * Height and weight are held as they were given, and the other system's figures are computed for display. So switching
 * the units back and forth never rounds anything away.
 */
export class GeneralHeightWeightModel {
  isShowHeightPicker = false;
  heightSystemSelected: MetricSystem = MetricSystem.Imperial;
  weightSystemSelected: MetricSystem = MetricSystem.Imperial;

  private givenHeight: Given;
  private givenWeight: Given;
  /** The stored measures over which nothing was typed or picked. */
  private readonly untouched: { height?: Measure; weight?: Measure };

  constructor(readonly store: Store) {
    const stored = (name: 'height' | 'weight', metricUnit: string) => {
      const measure = measureOf(generalQuestion(store, name));
      return measure && { ...measure, unit: measure.unit || metricUnit };
    };
    this.untouched = {
      height: stored('height', MeasurementUnit.CENTIMETER),
      weight: stored('weight', MeasurementUnit.KILOGRAM),
    };
    this.givenHeight = asGiven(this.untouched.height, MeasurementUnit.INCH);
    this.givenWeight = asGiven(this.untouched.weight, MeasurementUnit.POUND);
    makeObservable<this, 'givenHeight' | 'givenWeight'>(this, {
      isShowHeightPicker: observable,
      heightSystemSelected: observable,
      weightSystemSelected: observable,
      givenHeight: observableRef,
      givenWeight: observableRef,
      setHeightSystem: action,
      setWeightSystem: action,
      typeCentimetres: action,
      typeWeight: action,
      showHeightPicker: action,
      submitHeightPicker: action,
    });
  }

  private takeHeight(given: Given): void {
    this.givenHeight = given;
    this.untouched.height = undefined;
  }

  get height_feet(): string {
    return textOf(Math.trunc(this.wholeInches / 12));
  }

  get height_inches(): string {
    return textOf(this.wholeInches % 12);
  }

  get height_imperial_display(): string {
    return this.height_feet && `${this.height_feet}' ${this.height_inches}"`;
  }

  get height_centimetre(): string {
    const { text, system } = this.givenHeight;
    return system === MetricSystem.Metric ? text : textOf(getMetricHeightFromImperial(0, text));
  }

  /** In the selected system. */
  get weight(): string {
    const { text, system } = this.givenWeight;
    if (system === this.weightSystemSelected) return text;
    const convert = system === MetricSystem.Metric ? getImperialWeightFromMetric : getMetricWeightFromImperial;
    return textOf(Math.min(convert(text), MAX_WEIGHT));
  }

  getHeightLabel(): string {
    const name = this.heightSystemSelected === MetricSystem.Metric ? 'metric.label' : 'label';
    return this.store.appStrings[`medical.history.general.info.height.button.${name}`];
  }

  getWeightLabel(): string {
    const name = this.weightSystemSelected === MetricSystem.Metric ? 'metric.label' : 'label';
    return this.store.appStrings[`medical.history.general.info.weight.button.${name}`];
  }

  heightWeightHasValue(): boolean {
    return readAmount(this.height_centimetre) >= MIN_CENTIMETRES && !Number.isNaN(readAmount(this.weight));
  }

  /** "1" and "17" may still become a possible height, but "1.70" can't. */
  get isHeightInMetres(): boolean {
    const text = this.height_centimetre;
    return /[.,]/.test(text) && readAmount(text) < MIN_CENTIMETRES;
  }

  setHeightSystem(): void {
    this.heightSystemSelected = otherThan(this.heightSystemSelected);
  }

  setWeightSystem(): void {
    this.weightSystemSelected = otherThan(this.weightSystemSelected);
  }

  /** Ignores a text that is zero or no number. */
  typeCentimetres(text: string): void {
    const amount = Number(text.replace(',', '.'));
    if (text !== '' && !amount) return;
    const limited = Math.min(MAX_CENTIMETRES, Math.max(0, amount));
    this.takeHeight({ text: limited === amount ? text : String(limited), system: MetricSystem.Metric });
  }

  /** Ignores a text that is out of range or no number. */
  typeWeight(typed: string): void {
    const text = typed.trim();
    if (!(/^\d*[.,]?\d*$/.test(text) && (readAmount(text) || 0) <= MAX_WEIGHT)) return;
    this.givenWeight = { text, system: this.weightSystemSelected };
    this.untouched.weight = undefined;
  }

  showHeightPicker(isShown: boolean): void {
    this.isShowHeightPicker = isShown;
  }

  submitHeightPicker({ feet, inches }: { feet: number; inches: number }): void {
    if (feet === 0 && inches === 0) return;
    this.isShowHeightPicker = false;
    const height = feet * 12 + inches;
    // Whoever only looks keeps a height in centimetres.
    if (height !== this.wholeInches) this.takeHeight({ text: String(height), system: MetricSystem.Imperial });
  }

  /** Whether both were saved. */
  onHeightWeightSubmit(): Promise<boolean> {
    const memberId = this.store.metadata.member_id;
    const weight = measureToSave(this.shownWeight(), this.untouched.weight, this.weightSystemSelected);
    const height = measureToSave(this.shownHeight(), this.untouched.height, this.heightSystemSelected);
    return trySaving(async () => {
      await sendAnswer(memberId, 'weight', [weight]);
      await sendAnswer(memberId, 'height', [height]);
      await this.store.fetchSectionData();
    });
  }

  private get wholeInches(): number {
    const { text, system } = this.givenHeight;
    if (system === MetricSystem.Imperial) return Number.parseInt(text, 10);
    const { feet, inches } = getImperialHeightFromMetric(text);
    return feet * 12 + inches;
  }

  private shownHeight(): Measure {
    return this.heightSystemSelected === MetricSystem.Metric
      ? { value: Math.round(readAmount(this.height_centimetre)), unit: MeasurementUnit.CENTIMETER }
      : { value: this.wholeInches, unit: MeasurementUnit.INCH };
  }

  private shownWeight(): Measure {
    const unit = this.weightSystemSelected === MetricSystem.Metric ? MeasurementUnit.KILOGRAM : MeasurementUnit.POUND;
    return { value: Math.round(readAmount(this.weight)), unit };
  }
}

/** Any other unit counts as metric. */
function asGiven(stored: Measure | undefined, imperialUnit: string): Given {
  if (!stored) return NOTHING;
  return {
    text: String(stored.value),
    system: stored.unit === imperialUnit ? MetricSystem.Imperial : MetricSystem.Metric,
  };
}

/** The step opens in imperial units, which is no reason to round a stored measure. A switch to metric ones converts it. */
function measureToSave(shown: Measure, stored: Measure | undefined, selected: MetricSystem): Measure {
  return stored && (selected === MetricSystem.Imperial || stored.unit === shown.unit) ? stored : shown;
}

function otherThan(system: MetricSystem): MetricSystem {
  return system === MetricSystem.Metric ? MetricSystem.Imperial : MetricSystem.Metric;
}

function textOf(amount: number): string {
  return Number.isNaN(amount) ? '' : String(amount);
}
