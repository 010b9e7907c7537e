import { MeasurementUnit, type ProfileQuestion } from '#/wire/src/profile';

type Scale = Pick<ProfileQuestion, 'symbol' | 'parentFactor' | 'parentSymbol' | 'min' | 'max'> & { usual: number };

const SCALES: Record<string, Scale | undefined> = {
  [MeasurementUnit.INCH]: { symbol: 'in', parentFactor: 12, parentSymbol: 'ft', min: 12, max: 107, usual: 66 },
  [MeasurementUnit.CENTIMETER]: { symbol: 'cm', min: 30, max: 270, usual: 168 },
  [MeasurementUnit.POUND]: { symbol: 'lb', min: 4, max: 800, usual: 150 },
  [MeasurementUnit.KILOGRAM]: { symbol: 'kg', min: 2, max: 360, usual: 70 },
};

/** How a height or a weight is shown and picked: in the unit in which it was given last. */
export function inUnit(unit: string): Partial<ProfileQuestion> | undefined {
  const scale = SCALES[unit];
  if (!scale) return undefined;
  const { usual, symbol, parentFactor, parentSymbol, min, max } = scale;
  return { symbol, parentFactor, parentSymbol, min, max, defaultValue: { value: usual, unit } };
}
