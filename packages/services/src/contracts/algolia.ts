import type { ClinicalIntent, IntentType, SymptomHit } from '#/wire/src/search';

/** Search for intents and symptoms that suit the active member. */
export interface Algolia {
  /** `fetchAll` gives the whole list, without a query. */
  fetchIntents(
    query: string,
    types?: IntentType[],
    fetchAll?: boolean,
    skipOthers?: boolean,
  ): Promise<ClinicalIntent[]>;
  fetchSymptoms(query: string, fetchAll?: boolean): Promise<SymptomHit[]>;
  clearCachedIntents(): void;
}
