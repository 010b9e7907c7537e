import type { Texts } from './text';

/** The care plan and the treatments in it. */
export const carePlanTexts: Texts = {
  'care.plan.tests.bottom.sheet.view.lab.results.error': {
    en: 'We could not open your results. Please try again.',
    es: 'No pudimos abrir sus resultados. Inténtelo de nuevo.',
  },
  'carePlanWidget.button.text': { en: 'See my care plan', es: 'Ver mi plan de atención' },
  'carePlanWidget.created.title': { en: 'Your care plan is ready', es: 'Su plan de atención está listo' },
  'carePlanWidget.updated.title': { en: 'Your care plan has changed', es: 'Su plan de atención ha cambiado' },
  'medical.history.synchronization.failed.text': {
    en: 'We could not get your records. You can try again later.',
    es: 'No pudimos obtener su historial. Puede volver a intentarlo más tarde.',
  },
  'medical.history.synchronization.failed.title': { en: 'Records not found', es: 'No se encontró su historial' },
  'medical.history.synchronization.finished.text': {
    en: 'Your records are here. Your clinician sees them during your visit.',
    es: 'Su historial está aquí. Su médico lo verá durante la consulta.',
  },
  'medical.history.synchronization.finished.title': { en: 'All done', es: 'Todo listo' },
  'medical.history.synchronization.loading': { en: 'Getting your records…', es: 'Obteniendo su historial…' },
  'medical.history.synchronization.progress': { en: 'done', es: 'completado' },
  'medical.history.synchronization.title': { en: 'Your medical history', es: 'Su historial médico' },
  'carePlan.care_plan_message.care_plan_update.button': { en: 'View', es: 'Ver' },
  'carePlan.care_plan_message.care_plan_update.title': {
    en: 'Your care plan was updated',
    es: 'Su plan de atención se actualizó',
  },
  'carePlan.archived_labs_header': { en: 'Past lab tests', es: 'Análisis anteriores' },
  'carePlan.archived_medications_header': { en: 'Past medications', es: 'Medicamentos anteriores' },
  'carePlan.archived_notes': { en: 'Past notes', es: 'Notas anteriores' },
  'carePlan.archived_tasks_header': { en: 'Completed tasks', es: 'Tareas completadas' },
  'carePlan.care_plan_home.lab_instructions': {
    en: 'These tests are done at {{location}}{{^location}}a laboratory near you{{/location}}.',
    es: 'Estos análisis se hacen en {{location}}{{^location}}un laboratorio cercano{{/location}}.',
  },
  'carePlan.care_plan_tab.back_to_chat': { en: 'Back to the chat', es: 'Volver al chat' },
  'carePlan.care_plan_tab.having_issues_load': {
    en: 'Please check your connection, and open your care plan again.',
    es: 'Revise su conexión y vuelva a abrir su plan de atención.',
  },
  'carePlan.care_plan_tab.having_issues_process': {
    en: 'Something is wrong on our side. Your clinician can tell you in the chat what was agreed on.',
    es: 'Hay un problema de nuestro lado. Su médico puede decirle en el chat lo que acordaron.',
  },
  'carePlan.care_plan_tab.message_when_done': {
    en: 'We’ll write to you here as soon as it is ready.',
    es: 'Le escribiremos aquí en cuanto esté listo.',
  },
  'carePlan.care_plan_tab.sorry_failed_to_load': {
    en: 'We couldn’t open your care plan',
    es: 'No pudimos abrir su plan de atención',
  },
  'carePlan.care_plan_tab.updating_your_plan': {
    en: 'Your clinician is updating your care plan',
    es: 'Su médico está actualizando su plan de atención',
  },
  'carePlan.follow_up_book': { en: 'Choose a time', es: 'Elegir horario' },
  'carePlan.follow_up_due': { en: 'Follow-up due by {{date}}', es: 'Control previsto para el {{date}}' },
  'carePlan.follow_up': { en: 'Next follow-up:', es: 'Próximo control:' },
  'carePlan.infoScreen.labs.headerTitle': { en: 'Lab test', es: 'Análisis' },
  'carePlan.infoScreen.medication.headerTitle': { en: 'Medication', es: 'Medicamento' },
  'carePlan.infoScreen.task.headerTitle': { en: 'Task', es: 'Tarea' },
  'carePlan.lab.what_is_it': { en: 'How it works', es: 'Cómo funciona' },
  'carePlan.medications.sent_to_your_pharmacy': {
    en: 'Sent to your pharmacy',
    es: 'Se envió a su farmacia',
  },
  'carePlan.notes': { en: 'This year', es: 'Este año' },
  'carePlan.tags.titlePrefix': { en: 'About:', es: 'Sobre:' },
  'carePlan.task.completed_and_archived': {
    en: 'Done! It moves to your completed tasks.',
    es: '¡Listo! Pasa a sus tareas completadas.',
  },
  'carePlan.task.dismiss': { en: 'Mark as done', es: 'Marcar como hecha' },
  'carePlan.task.no_tasks': { en: 'You have nothing left to do.', es: 'No le queda nada por hacer.' },
  'carePlan.task.undo': { en: 'Undo', es: 'Deshacer' },
  'carePlan.view_archived_labs': { en: 'See past lab tests', es: 'Ver análisis anteriores' },
  'carePlan.view_archived_medications': { en: 'See past medications', es: 'Ver medicamentos anteriores' },
  'carePlan.view_archived_notes': { en: 'See past notes', es: 'Ver notas anteriores' },
  'carePlan.view_archived_tasks': { en: 'See completed tasks', es: 'Ver tareas completadas' },
  'carePlan.view_details': { en: 'Details', es: 'Detalles' },
  'common.care.erectile.dys': { en: 'Erectile dysfunction', es: 'Disfunción eréctil' },
  'treatmentPlanWidget.button.text': { en: 'See my treatment plan', es: 'Ver mi plan de tratamiento' },
  'treatmentPlanWidget.reassessment.button.text': { en: 'Update my answers', es: 'Actualizar mis respuestas' },
  'treatmentPlanWidget.title': { en: 'Your treatment plan', es: 'Su plan de tratamiento' },
};

export const carePlanLongTexts: Texts = {
  'carePlanItemInfo.labs.howItWorks': {
    en: '**{{location}}{{^location}}The laboratory{{/location}}** gets your order from us.\n\n- Bring a photo ID and your insurance card.\n- Ask whether you should come with an empty stomach.\n- Your clinician writes to you in the chat when the result is there.',
    es: '**{{location}}{{^location}}El laboratorio{{/location}}** recibe su orden de nosotros.\n\n- Lleve una identificación con foto y su tarjeta del seguro.\n- Pregunte si debe ir en ayunas.\n- Su médico le escribirá en el chat cuando llegue el resultado.',
  },
  'care.team.lab_performer.custom_content': {
    en: 'Call Exact Sciences Laboratories at the number on your kit if anything is missing from it.',
    es: 'Si falta algo en su kit, llame a Exact Sciences Laboratories al número que aparece en él.',
  },
};
