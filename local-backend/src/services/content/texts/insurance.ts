/*
 * Gives the insurance screens their English and Spanish wording, from entering or photographing a
 * card to the outcome of the coverage check. Most entries pair two languages, but
 * 'payments.insurance_status.get_care_link' is a plain string, one address for both, so code that
 * reads an entry must accept either form. The outcome texts come as header and info entries with
 * the same ending, such as header_inactive and info_inactive. The ending active_par has an info
 * text but no header of its own. Entries ending in '.peds' name the dependent through
 * {{dependent_member_name}}, which is still to be filled in when the text is shown.
 */
import { BACKEND } from '../backend-address';
import type { Texts } from './text';

/** The insurance card, who insures the member, and what that covers. */
export const insuranceTexts: Texts = {
  'contact.care.team.headline': {
    en: 'Contact Care Team to continue',
    es: 'Comuníquese con su equipo de atención para continuar',
  },
  'contact.care.team.info': {
    en: 'with finding or adding your insurance to the list.',
    es: 'para encontrar su seguro o agregarlo a la lista.',
  },
  'contact.care.team.info.link': { en: 'You can get immediate help', es: 'Puede recibir ayuda inmediata' },
  'contact.care.team.insurance.not.listed': { en: 'My insurance is not listed', es: 'Mi seguro no está en la lista' },
  'insurance.employment_status.active_military': { en: 'On Active Military Duty', es: 'En servicio militar activo' },
  'insurance.employment_status.full': { en: 'Full Time', es: 'Tiempo completo' },
  'insurance.employment_status.not_employed': { en: 'Not Employed', es: 'Sin empleo' },
  'insurance.employment_status.part': { en: 'Part Time', es: 'Tiempo parcial' },
  'insurance.employment_status.retired': { en: 'Retired', es: 'Jubilado' },
  'insurance.employment_status.self_employed': { en: 'Self Employed', es: 'Trabajador independiente' },
  'insurance.employment_status.student_ft': { en: 'Student - Full Time', es: 'Estudiante de tiempo completo' },
  'insurance.employment_status.student_pt': { en: 'Student - Part Time', es: 'Estudiante de tiempo parcial' },
  'insurance.employment_status.unknown': { en: 'Unknown', es: 'No se sabe' },
  'payments.insurance.go_on_without': { en: 'Continue without insurance', es: 'Continuar sin seguro' },
  'payments.insurance_data.employment_status.header': {
    en: "Policy holder's employment status",
    es: 'Situación laboral del titular de la póliza',
  },
  'payments.insurance_data.insuranceName': { en: 'Insurance', es: 'Seguro' },
  'payments.insurance_data.memberId': { en: 'Member ID', es: 'Número de miembro' },
  'payments.insurance_data.uploadBack': { en: 'Upload back', es: 'Subir el reverso' },
  'payments.insurance_data.uploadFront': { en: 'Upload front', es: 'Subir el frente' },
  'payments.insurance_enter.header': { en: 'Enter your insurance', es: 'Indique su seguro' },
  'payments.insurance_enter.header.peds': {
    en: 'Enter {{dependent_member_name}}’s insurance',
    es: 'Indique el seguro de {{dependent_member_name}}',
  },
  'payments.insurance_enter.info': {
    en: 'Both are on the front of the card.',
    es: 'Ambos datos están en el frente de la tarjeta.',
  },
  'payments.insurance_enter.no_results': { en: 'No results', es: 'Sin resultados' },
  'payments.insurance_enter.search': { en: 'Search..', es: 'Buscar…' },
  'payments.insurance_photo.error': {
    en: 'Card couldn’t be scanned. Upload clearer image.',
    es: 'No se pudo leer la tarjeta. Suba una imagen más clara.',
  },
  'payments.insurance_photo.header': { en: 'Confirm your card', es: 'Confirme su tarjeta' },
  'payments.insurance_photo.header.peds': {
    en: 'Confirm {{dependent_member_name}}’s card',
    es: 'Confirme la tarjeta de {{dependent_member_name}}',
  },
  'payments.insurance_photo.info': {
    en: 'Take a photo of both sides of the insurance card.',
    es: 'Tome una foto de ambos lados de la tarjeta del seguro.',
  },
  'payments.insurance_photo.info.medicare_byline': {
    en: 'If you have Medicare, use your red, white and blue card.',
    es: 'Si tiene Medicare, use su tarjeta roja, blanca y azul.',
  },
  'payments.insurance_review.change_image': { en: 'Change image', es: 'Cambiar la imagen' },
  'payments.insurance_review.error_text': {
    en: 'We’re trying to reconnect to the network.',
    es: 'Estamos intentando reconectarnos a la red.',
  },
  'payments.insurance_review.error_title': {
    en: 'Check your connectivity and try again.',
    es: 'Revise su conexión e inténtelo de nuevo.',
  },
  'payments.insurance_review.header': { en: 'Is this still your insurance?', es: '¿Sigue siendo este su seguro?' },
  'payments.insurance_review.info': {
    en: 'This is what we have on file.',
    es: 'Estos son los datos que tenemos.',
  },
  'payments.insurance_review.insurance_and_member': {
    en: 'Insurance and member ID',
    es: 'Seguro y número de miembro',
  },
  'payments.insurance_status.get_care': { en: 'See other ways to get care', es: 'Ver otras formas de atención' },
  'payments.insurance_status.get_care_link': `${BACKEND}/pages/help/contact`,
  'payments.insurance_status.header_active': { en: 'You’re covered', es: 'Usted tiene cobertura' },
  'payments.insurance_status.header_error': {
    en: 'We could not confirm your insurance yet',
    es: 'Aún no pudimos confirmar su seguro',
  },
  'payments.insurance_status.header_inactive': {
    en: 'This insurance is no longer active',
    es: 'Este seguro ya no está activo',
  },
  'payments.insurance_status.header_network': {
    en: 'Your insurance is in our network',
    es: 'Su seguro está en nuestra red',
  },
  'payments.insurance_status.header_out_network': {
    en: 'Your insurance is outside our network',
    es: 'Su seguro está fuera de nuestra red',
  },
  'payments.insurance_status.inactive.update': { en: 'Update my insurance', es: 'Actualizar mi seguro' },
  'payments.insurance_status.info_active': {
    en: 'Your insurance pays for this visit. A copay may apply.',
    es: 'Su seguro paga esta consulta. Puede haber un copago.',
  },
  'payments.insurance_status.info_active_par': {
    en: 'Your insurance is active, but it may not pay for the whole visit.',
    es: 'Su seguro está activo, pero quizás no pague toda la consulta.',
  },
  'payments.insurance_status.info_error': {
    en: 'You can go on. We will check it and tell you before anything is charged.',
    es: 'Puede continuar. Lo revisaremos y le avisaremos antes de cobrarle.',
  },
  'payments.insurance_status.info_inactive': {
    en: 'Your insurer says that the policy has ended. If you have a new card, please update it.',
    es: 'Su aseguradora dice que la póliza terminó. Si tiene una tarjeta nueva, actualícela.',
  },
  'payments.insurance_status.info_network': {
    en: 'Your insurer decides after the visit how much it pays.',
    es: 'Su aseguradora decide después de la consulta cuánto paga.',
  },
  'payments.insurance_status.info_out_network': {
    en: 'It does not pay for visits here. Other places near you may accept it.',
    es: 'No paga las consultas aquí. Otros lugares cercanos podrían aceptarlo.',
  },
  'payments.insurance_status.upload': { en: 'Upload the card again', es: 'Subir la tarjeta de nuevo' },
};

/**
 * Both waivers record what the member agrees to pay, so their difference has to survive any
 * rewording. With waiver_active the insurance pays its part and the member owes the rest; with
 * waiver_uknown the member takes on the whole visit if the insurance does not pay. The endings are
 * part of the lookup keys, so a key changed here has to change in the same way wherever it is
 * looked up. The asterisks are Markdown for bold and need a display that understands it. The offer
 * of an estimate stands in both texts and both languages, so a change to it touches four strings.
 */
export const insuranceLongTexts: Texts = {
  'payments.insurance_status.waiver_active': {
    en: 'By going on you agree to pay what your insurance does not. You can ask for an **estimate** first.',
    es: 'Al continuar, acepta pagar lo que su seguro no cubra. Puede pedir antes un **presupuesto**.',
  },
  'payments.insurance_status.waiver_uknown': {
    en: 'By going on you agree to pay for the visit yourself if your insurance does not. You can ask for an **estimate** first.',
    es: 'Al continuar, acepta pagar la consulta si su seguro no la cubre. Puede pedir antes un **presupuesto**.',
  },
};
