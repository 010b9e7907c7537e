import { getSearchLocale } from '#/common-components/src/clinical-search/clinical-search-client';
import { hostedSearch } from '#/common-components/src/clinical-search/hosted-search';
import { Container } from '#/services/src/container';
import type { Algolia, IntentSearch } from '#/services/src/contracts/algolia';
import { Ids } from '#/services/src/ids';
import { isProdEnvironment } from '#/utils/src/configuration/environment';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { type ClinicalIntent, IntentType, type SymptomHit } from '#/wire/src/search';
import { getAgeGroupFilter, getIntentFilters, getSymptomFilters } from './search-filters';

const log = createLogger('app/src/services/algolia/algolia-client');

type IntentQuery = typeof hostedSearch.fetchIntents;

/** Finds reasons for a visit and symptoms that suit a member, by default the active one. */
export class AlgoliaClient implements Algolia {
  /**
   * Catch-all intents, offered where a search finds too little, by the filter that found them: a search that ends after
   * a switch of member keeps nothing under the new one's.
   */
  private otherIntents = new Map<string, ClinicalIntent[]>();

  readonly findIntents: IntentSearch = (...wanted) => this.searchWith(hostedSearch.findIntents, ...wanted);
  readonly fetchIntents: IntentSearch = (...wanted) => this.searchWith(hostedSearch.fetchIntents, ...wanted);

  private async searchWith(
    find: IntentQuery,
    query: string,
    types: IntentType[] = [],
    fetchAll = false,
    skipOthers = false,
    memberId?: string,
  ): Promise<ClinicalIntent[]> {
    const params = getParameters(query, fetchAll);
    const filters = getIntentFilters(getSearcher(memberId), getSettings().getPartnerType());
    if (isForConditions(types)) filters.push('(type:sav OR type:condition)', 'isChronic:false');
    else if (types.includes(IntentType.Intent)) {
      const [intents, chronicConditions] = await Promise.all([
        searchIntents(find, params, [...filters, 'type:intent']),
        searchIntents(find, params, [...filters, 'type:condition', 'isChronic:true']),
      ]);
      return [...intents, ...chronicConditions, ...(query ? await this.getOthers(types, memberId) : [])];
    }

    const intents = await searchIntents(find, params, filters);
    if (!query && intents.length === 0) {
      log.warn(`Algolia returned no results with userId: ${Container.getInstance(Ids.UserProvider).userId}`);
    }
    const isThin = intents.length <= readFlag('show-other-intents-only-for-n-search-results', 0);
    return query && isThin && !skipOthers ? [...intents, ...(await this.getOthers(types, memberId))] : intents;
  }

  async fetchSymptoms(query: string, fetchAll = false, memberId?: string): Promise<SymptomHit[]> {
    const filters = getSymptomFilters(getSearcher(memberId)).join(' AND ');
    return hostedSearch.fetchSymptoms(getParameters(query, fetchAll), filters, await getSearchLocale(), isProduction());
  }

  clearCachedIntents(): void {
    this.otherIntents.clear();
  }

  private async getOthers(types: IntentType[], memberId: string | undefined): Promise<ClinicalIntent[]> {
    const ageGroup = getAgeGroupFilter(memberProvider.getMember(memberId));
    const others =
      this.otherIntents.get(ageGroup) ?? (await searchIntents(hostedSearch.fetchIntents, '', ['type:other', ageGroup]));
    // None were found, or the search failed: the next one tries again.
    if (others.length > 0) this.otherIntents.set(ageGroup, others);
    if (isForConditions(types)) return others.filter(({ isChronic }) => !isChronic);
    return types.includes(IntentType.Intent) ? others.filter(({ isChronic }) => isChronic) : others;
  }
}

const getSettings = () => Container.getInstance(Ids.Vezodadev);

const isProduction = () => isProdEnvironment(getSettings().getEnvironment());

const isForConditions = (types: IntentType[]) => types.includes(IntentType.Sav) && types.includes(IntentType.Condition);

function getSearcher(memberId: string | undefined) {
  const { isFirstTimeUser } = memberProvider;
  const isMainMember = !memberProvider.getDependentId(memberId);
  return { member: memberProvider.getMember(memberId), isMainMember, isFirstTimeUser };
}

/** The whole list comes in one page. */
function getParameters(query: string, fetchAll: boolean): string {
  if (fetchAll) return 'hitsPerPage=500';
  return `query=${encodeURIComponent(query)}&hitsPerPage=${readFlag('algolia-results-per-page', 10)}`;
}

async function searchIntents(find: IntentQuery, params: string, filters: string[]): Promise<ClinicalIntent[]> {
  return find(params, filters.join(' AND '), await getSearchLocale(), isProduction());
}
