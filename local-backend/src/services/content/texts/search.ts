import type { Texts } from './text';

/** Searching for symptoms, medications and laboratories. */
export const searchTexts: Texts = {
  'chat.searchbox.conditionPicker': { en: 'Search conditions', es: 'Buscar afecciones' },
  'chat.searchbox.medicationPicker': { en: 'Search medications', es: 'Buscar medicamentos' },
  'chat.searchbox.specializationPicker': { en: 'Search specialties', es: 'Buscar especialidades' },
  'chat.searchbox.testPicker': { en: 'Search tests', es: 'Buscar análisis' },
  'chat.searchbox.symptomPicker': { en: 'Type to search', es: 'Escriba para buscar' },
  'common.search': { en: 'Search', es: 'Buscar' },
  'ipc.autocomplete.cancel_button_label': 'Clear the search',
  'ipc.lab_search.default_geocode_error': 'We couldn’t find where you are. Please type an address.',
  'ipc.lab_search.geocode_permission_denied': 'Allow the app to use your location, or type an address.',
  'ipc.lab_search.filter_label': 'Change the distance',
  'ipc.lab_search.search_input_label': 'Search by address or zip code',
  'ipc.lab_search.use_my_location': 'Use my location',
  'no.results.accessibility.label': 'No results',
  'renew.checkout.add_medication': 'Add medication',
  'renew.checkout.medication_title': 'medication',
  'search.common.searches.intents.title': { en: 'COMMON REASONS', es: 'MOTIVOS FRECUENTES' },
  'search.emptyList': 'Type the name of your',
  'search.emptyList.instructions': 'Type what else is bothering you, such as **headache**',
  'search.emptyList.instructions.with_conditions': 'Type a symptom or a condition, such as **headache** or **asthma**',
  'search.results.header.suggestions': 'Suggestions',
  'search.results.header.viewAZList': 'All from A to Z',
  'search.results.header.viewAll': 'View all',
  'searchbar.placeholder.didyoumean': 'Did you mean',
  'state.picker.sheet.title': 'Where are you now?',
};
