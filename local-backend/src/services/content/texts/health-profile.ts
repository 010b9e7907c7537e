import type { Texts } from './text';

/** The health profile and the list of members that leads to it. */
export const healthProfileTexts: Texts = {
  'common.plus.add.details': { en: '+ Add details', es: '+ Agregar datos' },
  'common.select.one': { en: 'select one', es: 'elija una opción' },
  'health.profile.add.drug.allergy.button.title': { en: 'Add an allergy', es: 'Agregar una alergia' },
  'health.profile.general.info.smoking': { en: 'Smoking status', es: 'Tabaquismo' },
  'health.profile.general.info.title': { en: 'Ethnicity', es: 'Etnicidad' },
  'health.profile.smoking.modal.title': {
    en: 'Do you smoke or use tobacco products?',
    es: '¿Fuma o usa productos de tabaco?',
  },
  'health.profile.title': { en: 'Health profile', es: 'Perfil de salud' },
  'me.answer.refused.body': {
    en: 'Please check the health profile and enter it again.',
    es: 'Revise el perfil de salud y escríbala de nuevo.',
  },
  'me.answer.refused.title': { en: 'An answer was not saved', es: 'Una respuesta no se guardó' },
  'me.section.input.popup.subtitle': { en: 'Choose one', es: 'Elija una opción' },
  'medical.history.general.info.height': { en: 'Height', es: 'Estatura' },
  'medical.history.general.info.weight': { en: 'Weight', es: 'Peso' },
  'medical.history.popup.incorrect_info.body.prefix': {
    en: 'To make changes, please call our Support team at',
    es: 'Para hacer cambios, llame a nuestro equipo de soporte al',
  },
  'medical.history.popup.incorrect_info.body.suffix': {
    en: 'available daily from 9am-7pm EST.',
    es: 'disponible todos los días de 9 a. m. a 7 p. m., hora del este.',
  },
  'medical.history.popup.incorrect_info.header': { en: 'Is something not right?', es: '¿Hay algún error?' },
  'members.footer.cta.title': { en: 'Add a child', es: 'Agregar un hijo' },
  'members.header.title': { en: 'Your family', es: 'Su familia' },
  'primary.care.general_info.modal.body': {
    en: 'Please answer the questions marked with a star.',
    es: 'Responda las preguntas marcadas con un asterisco.',
  },
  'primary.care.general_info.modal.secondary_button': { en: 'Ok', es: 'De acuerdo' },
  'primary.care.general_info.required.symbol': ' *',
  'tab.profile.health_profile': { en: 'Health profile', es: 'Perfil de salud' },
  'zelkmd.portal.medhistory.general_information': { en: 'General information', es: 'Información general' },
  'health.profile.my.medications': {
    en: 'My medications',
    es: 'Mis medicamentos',
    child: { en: 'Medications', es: 'Medicamentos' },
  },
  'health.profile.add.medication.button.title': { en: '+ Add a medication', es: '+ Agregar un medicamento' },
  'health.profile.my.chronic.conditions': {
    en: 'My chronic conditions',
    es: 'Mis afecciones crónicas',
    child: { en: 'Chronic conditions', es: 'Afecciones crónicas' },
  },
  'health.profile.add.chronic.condition.button.title': {
    en: '+ Add a chronic condition',
    es: '+ Agregar una afección crónica',
  },
  'health.profile.my.allergies': {
    en: 'My drug allergies',
    es: 'Mis alergias a medicamentos',
    child: { en: 'Drug allergies', es: 'Alergias a medicamentos' },
  },
  'health.profile.my.surgeries': {
    en: 'My surgeries',
    es: 'Mis cirugías',
    child: { en: 'Surgeries', es: 'Cirugías' },
  },
  'health.profile.add.surgery.button.title': { en: '+ Add a surgery', es: '+ Agregar una cirugía' },
  'health.profile.my.family.chronic.conditions': {
    en: 'My family chronic conditions',
    es: 'Mis afecciones crónicas familiares',
    child: { en: 'Chronic conditions in the family', es: 'Afecciones crónicas en la familia' },
  },
  'health.profile.add.family.history.button.title': {
    en: '+ Add a family chronic condition',
    es: '+ Agregar una afección familiar',
  },
  'me.group.edit': { en: 'Edit {{title}}', es: 'Editar {{title}}' },
  'me.group.edit_item': { en: 'Edit {{title}}', es: 'Editar {{title}}' },
  'me.group.expand': { en: 'Press to expand', es: 'Presione para ampliar' },
};
