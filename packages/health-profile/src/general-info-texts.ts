import { measureOf } from '#/medical-history-wizard/src/general/general-information';
import { MeasurementUnit, type ProfileQuestion } from '#/wire/src/profile';

/** A value that is no option gives an entry without text. */
export function getEthnicities({ value, options }: Partial<ProfileQuestion> = {}): string[] {
  if (!Array.isArray(value)) return [];
  return value.map((chosen) => options?.find((option) => option.value === chosen)?.title ?? '');
}

export function getHeight(question: ProfileQuestion | undefined): string {
  const { value: height = 0, unit } = measureOf(question) ?? {};
  if (!height) return '';
  // The remainder of 70.1 by 12 is not quite 10.1.
  const inches = Number((height % 12).toFixed(4));
  return unit === MeasurementUnit.INCH ? `${Math.trunc(height / 12)}' ${inches}"` : String(height);
}

export function getWeight(question: ProfileQuestion | undefined): string {
  const { value: weight = 0, unit } = measureOf(question) ?? {};
  return weight ? `${weight}${unit === MeasurementUnit.POUND ? 'lbs' : 'kg'}` : '';
}

export function getSmoking({ value, options }: Partial<ProfileQuestion> = {}): string {
  return options?.find((option) => option.value === value)?.title ?? '';
}
