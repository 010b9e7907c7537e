import { measureOf } from '#/medical-history-wizard/src/general/general-information';
import { MeasurementUnit, type ProfileQuestion } from '#/wire/src/profile';

// Positions among the questions of the general information.
const ETHNICITY_INDEX = 2;
const HEIGHT_INDEX = 3;
const WEIGHT_INDEX = 4;
export const SMOKING_INDEX = 5;

/** A value that is no option gives an entry without text. */
export function getEthnicities(items: ProfileQuestion[]): string[] {
  const { value, options } = items[ETHNICITY_INDEX] ?? {};
  if (!Array.isArray(value)) return [];
  return value.map((chosen) => options?.find((option) => option.value === chosen)?.title ?? '');
}

export function getHeightWeight(items: ProfileQuestion[]): [height: string, weight: string] {
  const { value: height = 0, unit: heightUnit } = measureOf(items[HEIGHT_INDEX]) ?? {};
  const { value: weight = 0, unit: weightUnit } = measureOf(items[WEIGHT_INDEX]) ?? {};
  // The remainder of 70.1 by 12 is not quite 10.1.
  const inches = Number((height % 12).toFixed(4));
  const heightText = heightUnit === MeasurementUnit.INCH ? `${Math.trunc(height / 12)}' ${inches}"` : String(height);
  const weightText = `${weight}${weightUnit === MeasurementUnit.POUND ? 'lbs' : 'kg'}`;
  return [height ? heightText : '', weight ? weightText : ''];
}

export function getSmoking(items: ProfileQuestion[]): string {
  const { value, options } = items[SMOKING_INDEX] ?? {};
  return options?.find((option) => option.value === value)?.title ?? '';
}
