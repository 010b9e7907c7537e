const CENTIMETRES_A_FOOT = 30.48;
const CENTIMETRES_AN_INCH = 2.54;
const KILOGRAMS_A_POUND = 0.45359237;

/** A text that holds no number gives NaN. Its decimal sign may be a comma. */
type Amount = string | number;

const read = (amount: Amount) => Number.parseFloat(String(amount).replace(',', '.'));

export function getMetricHeightFromImperial(feet: Amount, inches: Amount): number {
  return Math.round(read(feet) * CENTIMETRES_A_FOOT + read(inches) * CENTIMETRES_AN_INCH);
}

/** The inches can come out as 12. */
export function getImperialHeightFromMetric(centimetres: Amount): { feet: number; inches: number } {
  const exact = read(centimetres) / CENTIMETRES_A_FOOT;
  const feet = Math.trunc(exact);
  return { feet, inches: Math.round((exact - feet) * 12) };
}

export function getMetricWeightFromImperial(pounds: Amount): number {
  return Math.round(read(pounds) * KILOGRAMS_A_POUND);
}

export function getImperialWeightFromMetric(kilograms: Amount): number {
  return Math.round(read(kilograms) / KILOGRAMS_A_POUND);
}
