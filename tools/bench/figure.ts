/** One line of the bench: what was measured and what came out, never a verdict. */
export interface Figure {
  name: string;
  measure: () => Promise<string>;
}
