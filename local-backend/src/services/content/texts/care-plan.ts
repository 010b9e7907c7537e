import type { Texts } from './text';

/** The care plan and the treatments in it. */
export const carePlanTexts: Texts = {
  'care.plan.tests.bottom.sheet.view.lab.results.error': {
    en: 'We could not open your results. Please try again.',
    es: 'No pudimos abrir sus resultados. Inténtelo de nuevo.',
  },
  'carePlanWidget.button.text': 'See my care plan',
  'carePlanWidget.created.title': 'Your care plan is ready',
  'carePlanWidget.updated.title': 'Your care plan has changed',
  'medical.history.synchronization.failed.text': 'We could not get your records. You can try again later.',
  'medical.history.synchronization.failed.title': 'Records not found',
  'medical.history.synchronization.finished.text': 'Your records are here. Your clinician sees them during your visit.',
  'medical.history.synchronization.finished.title': 'All done',
  'medical.history.synchronization.loading': 'Getting your records…',
  'medical.history.synchronization.progress': 'done',
  'medical.history.synchronization.title': 'Your medical history',
  'carePlan.care_plan_message.care_plan_update.button': { en: 'View', es: 'Ver' },
  'carePlan.care_plan_message.care_plan_update.title': {
    en: 'Your care plan was updated',
    es: 'Su plan de atención se actualizó',
  },
  'common.care.erectile.dys': { en: 'Erectile dysfunction', es: 'Disfunción eréctil' },
  'treatmentPlanWidget.button.text': 'See my treatment plan',
  'treatmentPlanWidget.reassessment.button.text': 'Update my answers',
  'treatmentPlanWidget.title': 'Your treatment plan',
};

export const carePlanLongTexts: Texts = {
  'care.team.lab_performer.custom_content':
    'Call Exact Sciences Laboratories at the number on your kit if anything is missing from it.',
};
