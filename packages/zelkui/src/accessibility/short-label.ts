/** For a label that says less than its control shows, such as the title of a row. */
export function shortLabel(label: string): string | undefined {
  return label;
}
