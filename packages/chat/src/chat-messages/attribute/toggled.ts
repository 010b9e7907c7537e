/** The selection without the code, or with it at its end. */
export function toggled(selected: readonly string[], code: string): string[] {
  return selected.includes(code) ? selected.filter((other) => other !== code) : [...selected, code];
}
