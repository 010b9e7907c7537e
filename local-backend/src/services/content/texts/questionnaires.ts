import type { Texts } from './text';

/** The questionnaire screen. The questions themselves come from the main backend. */
export const questionnaireTexts: Texts = {
  'addressManagement.address.city': { en: 'City', es: 'Ciudad' },
  'addressManagement.address.state': { en: 'State', es: 'Estado' },
  'addressManagement.error.invalid_postal_code': { en: 'Enter 5 digits', es: 'Escriba 5 dígitos' },
  'bh_results.gauge': {
    en: '{{label}}: {{score}} of {{max}}, {{title}}',
    es: '{{label}}: {{score}} de {{max}}, {{title}}',
  },
  'common.open_camera': { en: 'Open the camera', es: 'Abrir la cámara' },
  'common.skip': { en: 'Skip', es: 'Omitir' },
  'plexa.address.zip.label': { en: 'ZIP code', es: 'Código postal' },
  'questionnaires.address': { en: 'Street address', es: 'Dirección' },
  'questionnaires.address.line2': { en: 'Apartment or suite (optional)', es: 'Apartamento (opcional)' },
  'questionnaires.error.title': { en: 'That didn’t work', es: 'No ha funcionado' },
  'questionnaires.freeText.placeholder': { en: 'Add a comment here', es: 'Escriba aquí un comentario' },
  'questionnaires.number.placeholder': { en: 'Number', es: 'Número' },
  'questionnaires.pharmacy.name': { en: 'Name of the pharmacy', es: 'Nombre de la farmacia' },
  'questionnaires.photo.preview_message.default': {
    en: 'Your clinician will see this photo',
    es: 'Su profesional verá esta foto',
  },
  'questionnaires.photo.preview_message.error': {
    en: 'The first photo was lost. Your clinician will see this one',
    es: 'La primera foto se perdió. Su profesional verá esta',
  },
  'questionnaires.previous': { en: 'Previous', es: 'Anterior' },
  'questionnaires.step_done': { en: 'Done', es: 'Hecho' },
  'questionnaires.widget.completed.error.title': { en: 'Already answered', es: 'Ya respondido' },
};

export const questionnaireLongTexts: Texts = {
  'questionnaires.error.body': {
    en: 'Please check your connection and what you entered, and try again. Your earlier answers are kept.',
    es: 'Revise su conexión y lo que escribió, e inténtelo de nuevo. Sus respuestas anteriores se conservan.',
  },
  'questionnaires.widget.completed.error.body': {
    en: 'You have answered these questions before, and your clinician has your answers.',
    es: 'Ya respondió a estas preguntas, y su profesional tiene sus respuestas.',
  },
};
