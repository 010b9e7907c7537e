/** One line of the bench: what was measured and what came out, never a verdict. */
export interface Figure {
  name: string;
  /** What it should be, as people say it. Sizes that only inform have none. */
  aim?: string;
  measure: () => Promise<string>;
}
