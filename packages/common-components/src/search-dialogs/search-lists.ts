import { createSearchSession, getSearchSession } from '#/decorators/src/search-session';
import { api } from '#/drelmpy-http-api-client/src/api';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { findByText } from '#/utils/src/text/search';
import { withAsyncSearch } from '#/zelkui/src/decorators/with-async-search';
import { Search } from '../search/search';
import type { SearchItem } from '../search/search-item';
import {
  MedicineSearchOption,
  PrescribableSearchOption,
  SearchOption,
  SymptomSearchOption,
} from '../search/search-options';
import type { SearchDialogParams } from './search-dialog-params';
import type { ListProps, SearchList } from './search-list-registry';

const SearchComponent = withAsyncSearch(Search, { retunEmptyListOnEmptyQuery: true });

const NO_TITLE = ' ';
const SYMPTOMS_PER_SEARCH = 10;
const DRUGS_PER_SEARCH = 50;
const SHORTEST_MEDICATION_QUERY = 2;

export function symptomSearchListImpl(params: SearchDialogParams): SearchList {
  const { isAdditionalComplaint, memberId, chatId, excludeActions } = params;
  const content = Container.getInstance(Ids.Content);
  return listOf('symptom', {
    OptionComponent: SymptomSearchOption,
    withAlphabetizedList: true,
    searchBarHint: content.getString('chat.searchbox.symptomPicker'),
    emptyListInstructionsTitle: isAdditionalComplaint
      ? content.getString('search.emptyList.instructions')
      : content.getString('search.emptyList.instructions.with_conditions'),
    onMount: startSearchSession,
    async search(query, { safePromise }) {
      const results = await safePromise(
        api.getIntents({
          q: query ?? undefined,
          limit: query === null ? 'all' : SYMPTOMS_PER_SEARCH,
          search_session_id: getSearchSession()?.id,
          is_additional_complaint: isAdditionalComplaint,
          memberId,
          interview_id: chatId,
          excludeActions,
        }),
      );
      return results.filter(({ action }) => !excludeActions?.includes(action));
    },
  });
}

/** Searches the options of a question on the device. */
export function optionSearchListImpl(params: SearchDialogParams): SearchList {
  const options = Object.values(params.options ?? {}).map((option) => ({
    ...option,
    code: option.id ?? option.option_id,
    name: option.content,
  }));
  const symptoms = symptomSearchListImpl(params).searchComponentExtraProps;
  return listOf('symptom', {
    ...symptoms,
    resultsTitle: NO_TITLE,
    emptyListInstructionsTitle: symptoms.searchBarHint,
    getOptionList: () => options,
    search: async (query) => (query ? findByText(options, query, ({ content }) => content ?? '') : []),
  });
}

export function prescribableSearchListImpl(): SearchList {
  return listOf('prescribable', {
    ...drugList(),
    OptionComponent: PrescribableSearchOption,
    search: (query, { safePromise }) =>
      safePromise(
        api.getPrescribableDrugs({ q: query ?? undefined, limit: query === null ? 'all' : DRUGS_PER_SEARCH }),
      ),
  });
}

export function generalMedicationSearchListImpl({ chatId, caseId, visitId }: SearchDialogParams): SearchList {
  const drugs = drugList();
  return listOf('medication', {
    ...drugs,
    OptionComponent: MedicineSearchOption,
    noResultsContent: (query) => (query.length < SHORTEST_MEDICATION_QUERY ? '' : drugs.noResultsContent(query)),
    async search(query, { safePromise }) {
      if (!query || query.length < SHORTEST_MEDICATION_QUERY) return [];
      return safePromise(
        api.searchMedications(
          { q: query, limit: DRUGS_PER_SEARCH, useVarnel: true, search_session_id: getSearchSession()?.id },
          { chat_id: chatId, medical_case_id: caseId, visit_id: visitId },
        ),
      );
    },
  });
}

/** Conditions, tests and the like, where what the member typed is an answer too. */
export function searchFollowupCategories(
  pickerName: string,
  search: (request: { q?: string }) => Promise<SearchItem[]>,
): SearchList {
  const list = listOf(pickerName, {
    OptionComponent: SearchOption,
    search: (query) => search({ q: query ?? undefined }),
  });
  return { ...list, allowFreeText: true };
}

function listOf(pickerName: string, searchComponentExtraProps: ListProps): SearchList {
  return { SearchComponent, searchComponentExtraProps, analyticsExtra: { context: 'chat', pickerName } };
}

function drugList() {
  const content = Container.getInstance(Ids.Content);
  return {
    resultsTitle: NO_TITLE,
    emptyListInstructionsTitle: `${content.getString('search.emptyList')} ${content.getString('renew.checkout.medication_title')}`,
    noResultsContent: (query: string) =>
      content.getLongString('renew.no_matches_found', 'no matches found for "{{query}}"', { query }),
    onMount: startSearchSession,
  };
}

function startSearchSession(): void {
  void Container.getInstance(Ids.Analytics).trackScreenView(ScreenViewTargets.SYMPTOMPICKER);
  createSearchSession();
}
