const CENTIMETRES_A_FOOT = 30.48;
const CENTIMETRES_AN_INCH = 2.54;
const KILOGRAMS_A_POUND = 0.45359237;

/** A text that holds no number gives NaN. Its decimal sign may be a comma. */
type Amount = string | number;

export const readAmount = (amount: Amount) => Number.parseFloat(String(amount).replace(',', '.'));

export function getMetricHeightFromImperial(feet: Amount, inches: Amount): number {
  return Math.round(readAmount(feet) * CENTIMETRES_A_FOOT + readAmount(inches) * CENTIMETRES_AN_INCH);
}

/** The inches can come out as 12. */
export function getImperialHeightFromMetric(centimetres: Amount): { feet: number; inches: number } {
  const exact = readAmount(centimetres) / CENTIMETRES_A_FOOT;
  const feet = Math.trunc(exact);
  return { feet, inches: Math.round((exact - feet) * 12) };
}

export function getMetricWeightFromImperial(pounds: Amount): number {
  return Math.round(readAmount(pounds) * KILOGRAMS_A_POUND);
}

export function getImperialWeightFromMetric(kilograms: Amount): number {
  return Math.round(readAmount(kilograms) / KILOGRAMS_A_POUND);
}
