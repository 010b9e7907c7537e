/**
 * The short form of a count: 1999 is "1K", 2 500 000 "2.5M". Digits are cut off, never rounded up, and thousands show
 * no decimals. The units are those of one, a thousand, a million and so on.
 */
export function thousands(value: number | string, units: string[], decimals = 0): string {
  const number = Number.parseFloat(String(value));
  if (!Number.isFinite(number)) return '-';
  if (number < 1) return '0';
  let power = 0;
  while (number >= 1000 ** (power + 1)) power += 1;
  const digits = power >= 2 ? decimals : 0;
  const short = Math.trunc(number / 10 ** (3 * power - digits)) / 10 ** digits;
  const unit = units[power] ?? '';
  return unit ? `${short}${unit}` : String(Math.trunc(short));
}
