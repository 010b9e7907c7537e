import type { Texts } from './text';

/** Searching for symptoms, medications and laboratories. */
export const searchTexts: Texts = {
  'chat.searchbox.symptomPicker': 'Search symptoms',
  'ipc.autocomplete.cancel_button_label': 'Clear the search',
  'ipc.lab_search.filter_label': 'Change the distance',
  'ipc.lab_search.search_input_label': 'Search by address or zip code',
  'ipc.lab_search.use_my_location': 'Use my location',
  'no.results.accessibility.label': 'No results',
  'renew.checkout.add_medication': 'Add medication',
  'renew.checkout.medication_title': 'medication',
  'search.emptyList': 'Type the name of your',
  'search.emptyList.instructions': 'Type what else is bothering you, such as **headache**',
  'search.emptyList.instructions.with_conditions': 'Type a symptom or a condition, such as **headache** or **asthma**',
  'search.results.header.suggestions': 'Suggestions',
  'search.results.header.viewAZList': 'All from A to Z',
  'search.results.header.viewAll': 'View all',
  'searchbar.placeholder.didyoumean': 'Did you mean',
  'state.picker.sheet.title': 'Where are you now?',
  'symptomSearch.onSelectPopup.edTreatment.body':
    'A clinician can prescribe treatment online, and it is sent to your door in plain packaging.',
  'symptomSearch.onSelectPopup.edTreatment.primary': 'See treatments',
  'symptomSearch.onSelectPopup.edTreatment.primary_deeplink': 'invalid.zelk.redurivore://app?ed=true',
  'symptomSearch.onSelectPopup.edTreatment.secondary': 'Check my symptoms',
  'symptomSearch.onSelectPopup.edTreatment.title': 'Looking for treatment?',
};
