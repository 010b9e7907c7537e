const MEDICATION_COLORS = ['#80E5D3', '#FD8C75', '#BAD9FC', '#FBED9E', '#FDB6B6', '#D198FE'];

/** Ties a medication's slice, marker and details together. */
export function medicationColor(index: number): string | undefined {
  return MEDICATION_COLORS[index % MEDICATION_COLORS.length];
}
