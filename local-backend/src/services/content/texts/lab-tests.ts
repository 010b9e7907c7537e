/*
 * Supplies the wording for finding a laboratory, buying tests, following an order to its results,
 * and choosing how to pay. Screen texts sit in a table keyed by string, while the two payment
 * offers are built through entry() because they carry several fields, not one sentence. Double
 * braces mark values filled in later; a name such as {{cost}} must be spelled alike in English and
 * Spanish, or one language loses its value. The tests_ready_negative text speaks of an order still
 * on its way to the lab, not of a negative finding, and tests_ready_positive of results that can
 * be discussed.
 */
import { entry } from '../content-entry';
import type { Texts } from './text';

/** The search for laboratories, and lab tests that are bought without a visit. */
export const labTestTexts: Texts = {
  'ipc.care_plan.chat_with_doctor': { en: 'Chat with your clinician', es: 'Chatear con su médico' },
  'ipc.care_plan.get_tests': { en: 'Get your tests', es: 'Hágase los análisis' },
  'ipc.care_plan.progress.confirm_diagnosis': { en: 'Hear what it means', es: 'Sepa qué significa' },
  'ipc.care_plan.progress.get_quest_test': { en: 'Have your tests done', es: 'Hágase los análisis' },
  'ipc.care_plan.progress.next_steps': { en: 'Next steps', es: 'Próximos pasos' },
  'ipc.care_plan.progress.order_submitted': { en: 'Order sent to the lab', es: 'Orden enviada al laboratorio' },
  'ipc.care_plan.progress.review_results': { en: 'Your results are here', es: 'Sus resultados están aquí' },
  'ipc.care_plan.progress.test_visit_instructions': {
    en: 'Go to any of the labs near you. You need no appointment.',
    es: 'Vaya a cualquiera de los laboratorios cercanos. No necesita cita.',
  },
  'ipc.care_plan.progress.tests_ready_negative': {
    en: 'We’ll tell you as soon as the lab has your order.',
    es: 'Le avisaremos en cuanto el laboratorio tenga su orden.',
  },
  'ipc.care_plan.progress.tests_ready_positive': {
    en: 'Your clinician goes through them with you.',
    es: 'Su médico los revisa con usted.',
  },
  'ipc.care_plan.progress.view_locations': { en: 'See the labs', es: 'Ver los laboratorios' },
  'ipc.care_plan.progress.view_pdf': { en: 'See the results', es: 'Ver los resultados' },
  'ipc.care_plan.progress.waiting_for_results': { en: 'Waiting for the results', es: 'Esperando los resultados' },
  'ipc.care_plan_tab.go_to_test': { en: 'Go to a lab near you', es: 'Vaya a un laboratorio cercano' },
  'ipc.care_plan_tab.purchase_button': { en: 'Buy the tests', es: 'Comprar los análisis' },
  'ipc.care_plan_tab.purchase_lab_test': { en: 'Buy the lab tests', es: 'Compre los análisis' },
  'ipc.care_plan_tab.total_cost': { en: 'Total', es: 'Total' },
  'ipc.care_plan_tab.view_locations': { en: 'See the labs', es: 'Ver los laboratorios' },
  'ipc.care_plan_tab.view_test_details': { en: 'See what is tested', es: 'Ver qué se analiza' },
  'ipc.care_plan_tab.your_care_plan': { en: 'Your care plan', es: 'Su plan de atención' },
  'ipc.care_plan_tab.zelk_follow_up': {
    en: 'Talk about the results with a clinician',
    es: 'Hable de los resultados con un médico',
  },
  'ipc.hours_of_operation.error': {
    en: 'We couldn’t get the opening hours.',
    es: 'No pudimos obtener el horario.',
  },
  'ipc.lab_details': { en: 'Lab details', es: 'Datos del laboratorio' },
  'ipc.lab_details.call': { en: 'Call', es: 'Llamar' },
  'ipc.lab_details.directions': { en: 'Directions', es: 'Cómo llegar' },
  'ipc.lab_details.hours': { en: 'Opening hours', es: 'Horario' },
  'ipc.lab_details.visit_instructions': { en: 'Before you go', es: 'Antes de ir' },
  'ipc.lab_overview.competitor_cost': {
    en: 'Others, such as {{competitor}}, ask {{cost}}.',
    es: 'Otros, como {{competitor}}, cobran {{cost}}.',
  },
  'ipc.lab_overview.cost_includes': {
    en: 'The price includes the tests and a talk about the results.',
    es: 'El precio incluye los análisis y una charla sobre los resultados.',
  },
  'ipc.lab_overview.how_it_works': { en: 'How it works', es: 'Cómo funciona' },
  'ipc.lab_overview.how_it_works_bullet1': {
    en: 'Go to a lab whenever it suits you.',
    es: 'Vaya a un laboratorio cuando le convenga.',
  },
  'ipc.lab_overview.how_it_works_bullet2': {
    en: 'A clinician explains the results to you.',
    es: 'Un médico le explica los resultados.',
  },
  'ipc.lab_overview.lab_search': { en: 'Find a lab', es: 'Buscar laboratorio' },
  'ipc.lab_overview.overview_tab': { en: 'Overview', es: 'Resumen' },
  'ipc.lab_overview.total_cost': { en: 'All tests: {{cost}}', es: 'Todos los análisis: {{cost}}' },
  'ipc.lab_search.change_filters': { en: 'Search farther away', es: 'Buscar más lejos' },
  'ipc.lab_search.default_autocomplete_error': {
    en: 'We couldn’t look up the address. Please type it again.',
    es: 'No pudimos buscar la dirección. Escríbala de nuevo.',
  },
  'ipc.lab_search.default_provider_error': {
    en: 'We couldn’t look for labs just now.',
    es: 'No pudimos buscar laboratorios en este momento.',
  },
  'ipc.lab_search.expand_map_labe': { en: 'Map', es: 'Mapa' },
  'ipc.lab_search.lab_near_you': { en: 'Find a lab near you', es: 'Busque un laboratorio cercano' },
  'ipc.lab_search.location_placeholder': { en: 'Address or zip code', es: 'Dirección o código postal' },
  'ipc.lab_search.locations_within': { en: 'Labs within', es: 'Laboratorios a menos de' },
  'ipc.lab_search.map_label': { en: 'Map of the labs', es: 'Mapa de los laboratorios' },
  'ipc.lab_search.network_error': {
    en: 'Please check your connection and try again.',
    es: 'Revise su conexión e inténtelo de nuevo.',
  },
  'ipc.lab_search.no_providers_found': {
    en: 'There is no lab within this distance.',
    es: 'No hay laboratorios a esta distancia.',
  },
  'ipc.lab_search.open_settings': { en: 'Open the settings', es: 'Abrir los ajustes' },
  'ipc.lab_search.retry': { en: 'Try again', es: 'Intentar de nuevo' },
  'ipc.payment_options.continue.hint': { en: 'Moves to next screen', es: 'Pasa a la pantalla siguiente' },
  'ipc.product_checkout_confirm.hint': {
    en: 'Confirm the orders and moves to next screen',
    es: 'Confirma el pedido y pasa a la pantalla siguiente',
  },
  'ipc.payment_options': { en: 'Payment options', es: 'Formas de pago' },
  'ipc.product_checkout_confirm_order': { en: 'Confirm the order', es: 'Confirmar el pedido' },
  'ipc.product_checkout_confirm_payment': { en: 'Confirm the payment', es: 'Confirmar el pago' },
  'ipc.product_checkout_order_details': { en: 'Order details', es: 'Detalles del pedido' },
  'ipc.product_checkout_pay_at': { en: 'Pay at', es: 'Pague en' },
  'ipc.product_checkout_payment_method': { en: 'Payment method', es: 'Método de pago' },
  'ipc.product_checkout_provider': { en: 'Laboratory', es: 'Laboratorio' },
};

/**
 * A list rather than a keyed table, so its order is kept: paying now comes before paying at the
 * lab. Both calls pass a content type, an id, the English fields and then the Spanish ones. The
 * Spanish object names just the fields whose words differ. The first offer leaves out symbolText
 * and pricePerIntervalText, which are bare placeholders; the second must give
 * pricePerIntervalText, because a price of 49 reads "49 today" in English and "49 hoy" in Spanish.
 * descriptionItems is restated whole, so keep both languages at the same number of lines in the
 * same order.
 */
export const labTestOfferEntries = [
  entry(
    'productOfferItem',
    'ipc.product_checkout_zelk_payment_option',
    {
      title: 'Pay now',
      symbolText: '{{currencySymbol}}',
      pricePerIntervalText: '{{price}}',
      descriptionItems: ['All tests', 'A clinician explains the results'],
    },
    { title: 'Pague ahora', descriptionItems: ['Todos los análisis', 'Un médico le explica los resultados'] },
  ),
  entry(
    'productOfferItem',
    'ipc.product_checkout_payment_option',
    {
      title: 'Pay at the lab',
      symbolText: '{{currencySymbol}}',
      pricePerIntervalText: '{{price}} today',
      descriptionItems: ['The lab tells you its prices', 'Your insurance may pay a part'],
    },
    {
      title: 'Pague en el laboratorio',
      pricePerIntervalText: '{{price}} hoy',
      descriptionItems: ['El laboratorio le dice sus precios', 'Su seguro puede pagar una parte'],
    },
  ),
];
