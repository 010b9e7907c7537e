/** "all" and anything else that isn't a number mean no limit. */
export function readLimit(text: string | undefined): number | undefined {
  return Number(text) || undefined;
}
