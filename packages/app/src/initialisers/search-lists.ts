import { setSearchLists } from '#/common-components/src/search-dialogs/search-list-registry';
import {
  generalMedicationSearchListImpl,
  optionSearchListImpl,
  prescribableSearchListImpl,
  searchFollowupCategories,
  symptomSearchListImpl,
} from '#/common-components/src/search-dialogs/search-lists';
import { api } from '#/drelmpy-http-api-client/src/api';

/** The lists that the search dialog can be opened on, by the names that questions of the server use. */
export function initSearchListsMap(): void {
  setSearchLists(() => ({
    options: optionSearchListImpl,
    symptoms: symptomSearchListImpl,
    conditions: searchFollowupCategories('condition', api.searchConditions),
    tests: searchFollowupCategories('test', api.searchTests),
    specializations: searchFollowupCategories('specialization', api.searchSpecializations),
    medications: searchFollowupCategories('medication', api.searchMedications),
    general_medication: generalMedicationSearchListImpl,
    prescribable: prescribableSearchListImpl,
  }));
}
