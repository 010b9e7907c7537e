import type { Texts } from './text';

/** The pharmacy that prescriptions go to, and the address that medication is shipped to. */
export const addressTexts: Texts = {
  'addressManagement.address.line1': { en: 'Shipping address', es: 'Dirección de envío' },
  'common.address': { en: 'Address', es: 'Dirección' },
  'common.button.skip_for_now': { en: 'Skip for now', es: 'Omitir por ahora' },
  'pharmacy.not_saved.body': {
    en: 'Check your connection and try again.',
    es: 'Revise su conexión e inténtelo de nuevo.',
  },
  'pharmacy.not_saved.title': { en: 'Your pharmacy was not saved', es: 'Su farmacia no se guardó' },
  'pharmacy.picker.details.change_my_pharmacy': { en: 'Change my pharmacy', es: 'Cambiar mi farmacia' },
  'pharmacy.picker.details.submit': { en: 'Use as my pharmacy', es: 'Usar como mi farmacia' },
  'pharmacy.picker.details.title': { en: 'Pharmacy Details', es: 'Detalles de la farmacia' },
  'pharmacy.picker.finder.add_later': { en: 'Add it later', es: 'Agregarla más tarde' },
  'pharmacy.picker.finder.find_pharmacy': { en: 'Find pharmacies near...', es: 'Buscar farmacias cerca de…' },
  'pharmacy.picker.finder.no_result': { en: 'No results found for', es: 'No hay resultados para' },
  'pharmacy.picker.finder.none_near': {
    en: 'There is no pharmacy to show near this place. Try another address or ZIP code.',
    es: 'No hay farmacias para mostrar cerca de este lugar. Pruebe con otra dirección o código postal.',
  },
  'pharmacy.picker.finder.not_found': { en: 'Don’t see your pharmacy?', es: '¿No ve su farmacia?' },
  'pharmacy.picker.finder.search': {
    en: 'Search by address or ZIP code',
    es: 'Busque por dirección o código postal',
  },
  'pharmacy.picker.finder.server_error': {
    en: 'Uh oh! Our server is having trouble processing that.',
    es: 'Nuestro servidor tiene problemas para procesar la búsqueda.',
  },
  'pharmacy.picker.finder.where_send_prescriptions': {
    en: 'Where should we send prescriptions if needed?',
    es: '¿Adónde debemos enviar las recetas si hacen falta?',
  },
  'pharmacy.picker.finder.where_send_prescriptions.peds': {
    en: 'Where should we send {{dependent_member_name}}’s prescriptions if needed?',
    es: '¿Adónde debemos enviar las recetas de {{dependent_member_name}} si hacen falta?',
  },
  'pharmacy.picker.finder.your_pharmacy': { en: 'Your pharmacy', es: 'Su farmacia' },
  'shipping.address.additional': { en: 'Apt / Floor / Unit', es: 'Apto. / Piso / Unidad' },
  'shipping.address.continue_with_pharmacy': {
    en: 'Continue with pharmacy pick up?',
    es: '¿Continuar con la recogida en una farmacia?',
  },
  'shipping.address.modal_body': {
    en: 'If eligible for medication and you decide to pick it up at a pharmacy',
    es: 'Si le recetan un medicamento y decide recogerlo en una farmacia',
  },
  'shipping.address.modal_bullet_first': {
    en: '• Price of medication and free delivery',
    es: '• El precio del medicamento ni el envío gratis',
  },
  'shipping.address.modal_bullet_second': {
    en: '• Medication coverage by your insurance plan (your medication may be delayed as a result)',
    es: '• Que su seguro cubra el medicamento (por eso podría retrasarse)',
  },
  'shipping.address.modal_cancel': { en: 'Nevermind, ship it to me', es: 'No importa, envíenmelo' },
  'shipping.address.modal_confirm': { en: 'Continue to pick up', es: 'Continuar con la recogida' },
  'shipping.address.modal_we_cannot_guarantee': { en: '**we cannot guarantee**', es: '**no podemos garantizar**' },
  'shipping.address.not_saved': {
    en: 'Your address was not saved. Check your connection and try again.',
    es: 'Su dirección no se guardó. Revise su conexión e inténtelo de nuevo.',
  },
  'shipping.address.pickup_pharmacy': {
    en: 'Prefer to pick up at a local pharmacy?',
    es: '¿Prefiere recogerlo en una farmacia local?',
  },
  'shipping.address.select__pharmacy': { en: 'Select a pharmacy', es: 'Elegir una farmacia' },
  'shipping.address.subtitle': {
    en: 'If eligible for treatment, we’ll ship your medication in discrete packaging to your chosen address.',
    es: 'Si el tratamiento es adecuado, enviaremos su medicamento en un paquete discreto a la dirección elegida.',
  },
  'shipping.address.title': { en: 'What’s your shipping address?', es: '¿Cuál es su dirección de envío?' },
};
