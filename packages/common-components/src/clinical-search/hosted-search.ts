import { createService } from '#/http-client/src/create-service';
import { post } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { ClinicalIntent, CodedHit, Coding, SymptomHit } from '#/wire/src/search';
import { getClinicalSearchClient } from './clinical-search-client';

const log = createLogger('common-components/src/clinical-search/hosted-search');

/** Asks one index of the hosted search, which has an index for each language and a set of its own for tests. */
function query<Hit>(index: string, locale: string, isProduction: boolean, params: string, filters?: string) {
  const name = `${isProduction ? '' : 'test_'}${index}_${locale.toLowerCase()}`;
  return post<Hit[]>(
    path`/api/v2/algolia/${name}/query`,
    { params, filters },
    { read: ({ data }: { data: { hits: Hit[] } }) => data.hits },
  );
}

const operations = createService(
  {
    findIntents: (params: string, filters: string, locale = 'en-US', isProduction = false) =>
      query<ClinicalIntent>('intents-new', locale, isProduction, params, filters),

    fetchSymptoms: (params: string, filters: string, locale = 'en-US', isProduction = false) =>
      query<SymptomHit>('symptoms', locale, isProduction, params, filters),

    fetchConditionsAlgolia: (params: string, locale = 'en-US', isProduction = false) =>
      query<{ displayName: string; defaultIcdCode: Coding }>('conditions', locale, isProduction, params),

    fetchAllergiesAlgolia: (params: string, locale = 'en-US', isProduction = false) =>
      query<CodedHit>('allergies', locale, isProduction, params),

    fetchSurgeriesAlgolia: (params: string, locale = 'en-US', isProduction = false) =>
      query<CodedHit>('procedures', locale, isProduction, params),
  },
  getClinicalSearchClient,
);

/** Full-text search. `params` and `filters` are in the hosted search's own syntax. */
export const hostedSearch = {
  ...operations,

  /** The same, with an empty list when the search fails. */
  async fetchIntents(...search: Parameters<typeof operations.findIntents>): Promise<ClinicalIntent[]> {
    try {
      return await operations.findIntents(...search);
    } catch (error) {
      log.error('Algolia error', error, { index: 'intents-new' });
      return [];
    }
  },
};
