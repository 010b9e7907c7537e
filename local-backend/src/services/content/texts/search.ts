import type { Texts } from './text';

/** Searching for symptoms, medications and laboratories. */
export const searchTexts: Texts = {
  'chat.searchbox.conditionPicker': { en: 'Search conditions', es: 'Buscar afecciones' },
  'chat.searchbox.medicationPicker': { en: 'Search medications', es: 'Buscar medicamentos' },
  'chat.searchbox.specializationPicker': { en: 'Search specialties', es: 'Buscar especialidades' },
  'chat.searchbox.testPicker': { en: 'Search tests', es: 'Buscar análisis' },
  'chat.searchbox.symptomPicker': { en: 'Type to search', es: 'Escriba para buscar' },
  'common.search': { en: 'Search', es: 'Buscar' },
  'ipc.autocomplete.cancel_button_label': { en: 'Clear the search', es: 'Borrar la búsqueda' },
  'ipc.lab_search.default_geocode_error': {
    en: 'We couldn’t find where you are. Please type an address.',
    es: 'No pudimos saber dónde está. Escriba una dirección.',
  },
  'ipc.lab_search.geocode_permission_denied': {
    en: 'Allow the app to use your location, or type an address.',
    es: 'Permita que la aplicación use su ubicación o escriba una dirección.',
  },
  'ipc.lab_search.filter_label': { en: 'Change the distance', es: 'Cambiar la distancia' },
  'ipc.lab_search.search_input_label': {
    en: 'Search by address or zip code',
    es: 'Busque por dirección o código postal',
  },
  'ipc.lab_search.use_my_location': { en: 'Use my location', es: 'Usar mi ubicación' },
  'no.results.accessibility.label': { en: 'No results', es: 'Sin resultados' },
  'renew.checkout.add_medication': { en: 'Add medication', es: 'Agregar un medicamento' },
  'renew.checkout.medication_title': { en: 'medication', es: 'medicamento' },
  'search.common.searches.intents.title': { en: 'COMMON REASONS', es: 'MOTIVOS FRECUENTES' },
  'search.emptyList': { en: 'Type the name of your', es: 'Escriba el nombre de su' },
  'search.emptyList.instructions': {
    en: 'Type what else is bothering you, such as **headache**',
    es: 'Escriba qué más le molesta, por ejemplo, **dolor de cabeza**',
  },
  'search.emptyList.instructions.with_conditions': {
    en: 'Type a symptom or a condition, such as **headache** or **asthma**',
    es: 'Escriba un síntoma o una afección, por ejemplo, **dolor de cabeza** o **asma**',
  },
  'search.results.header.suggestions': { en: 'Suggestions', es: 'Sugerencias' },
  'search.results.header.viewAZList': { en: 'All from A to Z', es: 'Todo de la A a la Z' },
  'search.results.header.viewAll': { en: 'View all', es: 'Ver todo' },
  'searchbar.placeholder.didyoumean': { en: 'Did you mean', es: 'Quizás quiso decir' },
  'state.picker.sheet.title': { en: 'Where are you now?', es: '¿Dónde está ahora?' },
};
