/** One file's share of the maps service's schema. */
export interface SchemaPart {
  /** In the schema language; questions stand in `extend type Query`. */
  types: string;
  /** The answer to each question. Its arguments have been checked against `types`. */
  queries: Record<string, (args: never) => unknown>;
}
