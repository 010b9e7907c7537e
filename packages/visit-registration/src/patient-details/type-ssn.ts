const DASHES = [3, 6];

/**
 * What the field shows after an edit. It sets the dashes of "123-45-6789" itself, takes the digit before a deleted dash
 * along, and refuses whatever does not fit.
 */
export function typeSsn(kept: string, typed: string): string {
  if (typed.length === kept.length - 1 && DASHES.includes(typed.length)) return typed.slice(0, -1);
  if (!/^\d{0,3}$|^\d{3}-\d{0,2}$|^\d{3}-\d{2}-\d{0,4}$/.test(typed)) return kept;
  return DASHES.includes(typed.length) ? `${typed}-` : typed;
}
