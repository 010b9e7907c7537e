import type { ClinicalIntent, IntentType, SymptomHit } from '#/wire/src/search';

/** `fetchAll` gives the whole list, without a query. */
export type IntentSearch = (
  query: string,
  types?: IntentType[],
  fetchAll?: boolean,
  skipOthers?: boolean,
) => Promise<ClinicalIntent[]>;

/** Search for intents and symptoms that suit the active member. */
export interface Algolia {
  /** Rejects when the search fails. */
  findIntents: IntentSearch;
  /** Finds nothing when the search fails. */
  fetchIntents: IntentSearch;
  fetchSymptoms(query: string, fetchAll?: boolean): Promise<SymptomHit[]>;
  clearCachedIntents(): void;
}
