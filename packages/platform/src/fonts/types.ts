export interface Fonts {
  /** Family name to font file; resolves when texts can be drawn in them, also when one fails to load. */
  load(families: Record<string, number>): Promise<void>;
}
