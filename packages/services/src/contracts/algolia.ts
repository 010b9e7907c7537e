import type { ClinicalIntent, IntentType, SymptomHit } from '#/wire/src/search';

/** `fetchAll` gives the whole list, without a query. */
export type IntentSearch = (
  query: string,
  types?: IntentType[],
  fetchAll?: boolean,
  skipOthers?: boolean,
  memberId?: string,
) => Promise<ClinicalIntent[]>;

/**
 * Search for intents and symptoms that suit the given member, or else the active one.
 * Implemented in `app/src/services/algolia/algolia-client`.
 */
export interface Algolia {
  /** Rejects when the search fails. */
  findIntents: IntentSearch;
  /** Finds nothing when the search fails. */
  fetchIntents: IntentSearch;
  fetchSymptoms(query: string, fetchAll?: boolean, memberId?: string): Promise<SymptomHit[]>;
  clearCachedIntents(): void;
}
