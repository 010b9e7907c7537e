import { BACKEND } from '../backend-address';
import type { Texts } from './text';

/** The main tab with everything that clinicians have ordered. */
export const carePlanTabTexts: Texts = {
  'browser.maps.search.url.prefix': `${BACKEND}/pages/labs/map?near={{query}}`,
  'care.plan.all.tests.button': { en: 'All lab tests', es: 'Todos los análisis' },
  'care.plan.empty.button': { en: 'Get started', es: 'Comenzar' },
  'care.plan.empty.description': {
    en: 'After your first visit you find here what your clinician has ordered.',
    es: 'Después de su primera consulta encontrará aquí lo que indicó su médico.',
    child: 'After {{dependent_member_name}}’s first visit you find here what the clinician has ordered.',
  },
  'care.plan.empty.heading': { en: 'No care plan yet', es: 'Aún no tiene un plan de atención' },
  'care.plan.empty.upcoming.tests.button': { en: 'See all lab tests', es: 'Ver todos los análisis' },
  'care.plan.empty.upcoming.tests.heading': { en: 'No upcoming tests', es: 'No hay análisis próximos' },
  'care.plan.error.description': {
    en: 'Please check your connection and try again.',
    es: 'Revise su conexión e inténtelo de nuevo.',
  },
  'care.plan.error.primary.button': { en: 'Try again', es: 'Intentar de nuevo' },
  'care.plan.error.secondary.button': { en: 'Get help', es: 'Obtener ayuda' },
  'care.plan.error.title': { en: 'We couldn’t open your care plan', es: 'No pudimos abrir su plan de atención' },
  'care.plan.hidden.button.peds': { en: 'Start a visit', es: 'Iniciar una consulta' },
  'care.plan.hidden.description.peds': {
    en: 'To protect the privacy of teenagers, {{name}}’s care plan doesn’t show here. Their clinician is glad to talk about it.',
    es: 'Para proteger la privacidad de los adolescentes, el plan de atención de {{name}} no se muestra aquí. Su médico puede hablar de él.',
  },
  'care.plan.hidden.heading.peds': { en: 'This care plan is private', es: 'Este plan de atención es privado' },
  'care.plan.imagings.ordered.by.placeholder': { en: 'your clinician', es: 'su médico' },
  'care.plan.imagings.other.instructions.text': {
    en: 'Your clinician has sent the order. Call the imaging center to make an appointment.',
    es: 'Su médico ha enviado la orden. Llame al centro de imágenes para pedir una cita.',
  },
  'care.plan.imagings.share.title': { en: 'Order', es: 'Orden' },
  'care.plan.notes.empty.description': {
    en: 'You have no notes from your clinician.',
    es: 'No tiene notas de su médico.',
    child: '{{dependent_member_name}} has no notes from a clinician.',
  },
  'care.plan.notes.title': { en: 'Clinician’s note', es: 'Nota del médico' },
  'care.plan.prescriptions.chip.delivery': { en: 'DELIVERY', es: 'ENTREGA' },
  'care.plan.prescriptions.chip.pickup': { en: 'PICK UP', es: 'RECOGER' },
  'care.plan.prescriptions.details': { en: 'PHARMACY', es: 'FARMACIA' },
  'care.plan.prescriptions.empty.description': {
    en: 'You have no prescriptions.',
    es: 'No tiene recetas.',
    child: '{{dependent_member_name}} has no prescriptions.',
  },
  'care.plan.prescriptions.heading': { en: 'Prescriptions', es: 'Recetas' },
  'care.plan.prescriptions.instructions': { en: 'INSTRUCTIONS', es: 'INSTRUCCIONES' },
  'care.plan.tasks.button': { en: 'How to do it', es: 'Cómo hacerlo' },
  'care.plan.tasks.empty.description': {
    en: 'You have nothing to do.',
    es: 'No tiene nada pendiente.',
    child: '{{dependent_member_name}} has nothing to do.',
  },
  'care.plan.tasks.title': { en: 'Recommendations', es: 'Recomendaciones' },
  'care.plan.tests.bottom.sheet.view.instructions': { en: 'Lab instructions', es: 'Instrucciones del laboratorio' },
  'care.plan.tests.bottom.sheet.view.lab.order': { en: 'Lab order', es: 'Orden de laboratorio' },
  'care.plan.tests.bottom.sheet.view.lab.results': { en: 'Lab results', es: 'Resultados' },
  'care.plan.tests.bottom.sheet.view.lab.results.share': { en: 'Lab results', es: 'Resultados' },
  'care.plan.tests.bottom.sheet.view.order.details.share': { en: 'Lab order', es: 'Orden de laboratorio' },
  'care.plan.tests.empty.description': {
    en: 'You have no lab tests.',
    es: 'No tiene análisis.',
    child: '{{dependent_member_name}} has no lab tests.',
  },
  'care.plan.tests.labcorp.location.search.url': `${BACKEND}/pages/labs/labcorp`,
  'care.plan.tests.primary.button': { en: 'Read instructions', es: 'Leer las instrucciones' },
  'care.plan.tests.quest.location.search.url': `${BACKEND}/pages/labs/quest`,
  'care.plan.tests.title': { en: 'Tests', es: 'Análisis' },
  'carePlan.care_plan_home.lab_instructions.v2': {
    en: 'Make an appointment at {{location}}, and have your tests done by the due date.',
    es: 'Pida una cita en {{location}} y hágase los análisis antes de la fecha límite.',
  },
  'carePlan.care_plan_home.lab_instructions.v2.results.ready': {
    en: 'Your results are ready.',
    es: 'Sus resultados están listos.',
  },
};

export const carePlanTabLongTexts: Texts = {
  'care.plan.agreement.body': {
    en: 'Your care plan holds what your clinicians ordered for you at your visits. It doesn’t replace their advice.\n\n**In an emergency call 911.**',
    es: 'Su plan de atención contiene lo que sus médicos indicaron en sus consultas. No reemplaza sus consejos.\n\n**En una emergencia llame al 911.**',
  },
  'care.plan.agreement.disclaimer': {
    en: 'Your care plan doesn’t replace the advice of your clinician. In an emergency call 911.',
    es: 'Su plan de atención no reemplaza los consejos de su médico. En una emergencia llame al 911.',
  },
  'carePlanItemInfo.labs.howItWorks.content': {
    en: '- Bring a photo ID and your insurance card.\n- Ask whether you should come with an empty stomach.\n- Most results are here within three days.',
    es: '- Lleve una identificación con foto y su tarjeta del seguro.\n- Pregunte si debe ir en ayunas.\n- La mayoría de los resultados llegan aquí en tres días.',
  },
  'carePlanItemInfo.labs.howItWorks.heading': {
    en: 'We have sent your order to **{{location}}**.',
    es: 'Hemos enviado su orden a **{{location}}**.',
  },
  'weight.management.learn.more': {
    en: `There is more to read about losing weight on [our website](${BACKEND}/pages/site/weight-management).`,
    es: `Lea más sobre cómo bajar de peso en [nuestro sitio web](${BACKEND}/pages/site/weight-management).`,
  },
};
