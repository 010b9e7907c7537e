import type { Texts } from './text';

/** The health profile and the list of members that leads to it. */
export const healthProfileTexts: Texts = {
  'health.profile.add.drug.allergy.button.title': { en: '+ Add an allergy', es: '+ Agregar una alergia' },
  'me.section.input.popup.subtitle': { en: 'Choose one', es: 'Elija una opción' },
  'medical.history.general.info.whole.number': {
    en: 'Please round to a whole number.',
    es: 'Redondee a un número entero.',
  },
  'medical.history.popup.incorrect_info.header': { en: 'Is something not right?', es: '¿Hay algún error?' },
  'members.footer.cta.title': { en: 'Add a child', es: 'Agregar un hijo' },
  'members.header.title': { en: 'Your family', es: 'Su familia' },
  'primary.care.general_info.modal.body': {
    en: 'Please answer the questions marked with a star.',
    es: 'Responda las preguntas marcadas con un asterisco.',
  },
  'primary.care.general_info.required.symbol': ' *',
  'tab.profile.health_profile': { en: 'Health profile', es: 'Perfil de salud' },
  'zelkmd.portal.medhistory.general_information': { en: 'General information', es: 'Información general' },
};
