import { BACKEND } from '../backend-address';
import type { Texts } from './text';

/** The main tab with everything that clinicians have ordered. */
export const carePlanTabTexts: Texts = {
  'browser.maps.search.url.prefix': `${BACKEND}/pages/labs/map?near={{query}}`,
  'care.plan.agreement.button': { en: 'I understand', es: 'Entiendo' },
  'care.plan.agreement.title': { en: 'Important', es: 'Importante' },
  'care.plan.all.tests.button': { en: 'All lab tests', es: 'Todos los análisis' },
  'care.plan.empty.button': { en: 'Get started', es: 'Comenzar' },
  'care.plan.empty.description': {
    en: 'After your first visit you find here what your clinician has ordered.',
    es: 'Después de su primera consulta encontrará aquí lo que indicó su médico.',
    child: {
      en: 'After {{dependent_member_name}}’s first visit you find here what the clinician has ordered.',
      es: 'Después de la primera consulta de {{dependent_member_name}} encontrará aquí lo que indicó el médico.',
    },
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
  'care.plan.followup.banner.pre.checkin.button.title': { en: 'Pre check-in', es: 'Registrarse antes' },
  'care.plan.followup.banner.schedule.button.title': { en: 'Schedule', es: 'Pedir cita' },
  'care.plan.followup.banner.view.button.title': { en: 'View', es: 'Ver' },
  'care.plan.google.maps.url.android': 'geo:0,0?q={{query}} lab locations',
  'care.plan.hidden.button.peds': { en: 'Start a visit', es: 'Iniciar una consulta' },
  'care.plan.hidden.description.peds': {
    en: 'To protect the privacy of teenagers, {{name}}’s care plan doesn’t show here. Their clinician is glad to talk about it.',
    es: 'Para proteger la privacidad de los adolescentes, el plan de atención de {{name}} no se muestra aquí. Su médico puede hablar de él.',
  },
  'care.plan.hidden.heading.peds': { en: 'This care plan is private', es: 'Este plan de atención es privado' },
  'care.plan.imagings.action.button.label': { en: 'View PDF', es: 'Ver PDF' },
  'care.plan.imagings.due.date': { en: 'DUE DATE', es: 'FECHA LÍMITE' },
  'care.plan.imagings.instructions.title': { en: 'INSTRUCTIONS', es: 'INSTRUCCIONES' },
  'care.plan.imagings.ordered.by': { en: 'Ordered by', es: 'Indicado por' },
  'care.plan.imagings.ordered.by.placeholder': { en: 'your clinician', es: 'su médico' },
  'care.plan.imagings.orvane.instructions.text': {
    en: 'Orvane Clinic will contact you to schedule your imaging.',
    es: 'Orvane Clinic se comunicará con usted para programar su estudio.',
  },
  'care.plan.imagings.orvane.performer.title': 'Orvane Clinic Laboratories',
  'care.plan.imagings.other.instructions.text': {
    en: 'Your clinician has sent the order. Call the imaging center to make an appointment.',
    es: 'Su médico ha enviado la orden. Llame al centro de imágenes para pedir una cita.',
  },
  'care.plan.imagings.other.item.title': { en: 'Imaging', es: 'Estudio por imágenes' },
  'care.plan.imagings.pravel.instructions.text': {
    en: '1. Receive email & text with RadNet referral link.\n2. Schedule via link.\n3. RadNet will call to confirm scheduling.',
    es: '1. Reciba por correo y mensaje de texto el enlace de derivación de RadNet.\n2. Pida su cita en el enlace.\n3. RadNet le llamará para confirmarla.',
  },
  'care.plan.imagings.radnet.instructions.text': {
    en: '1. Receive email & text with RadNet referral link.\n2. Schedule via link.\n3. RadNet will call to confirm scheduling.',
    es: '1. Reciba por correo y mensaje de texto el enlace de derivación de RadNet.\n2. Pida su cita en el enlace.\n3. RadNet le llamará para confirmarla.',
  },
  'care.plan.imagings.share.title': { en: 'Order', es: 'Orden' },
  'care.plan.imagings.wdx.performer.title': 'WDX',
  'care.plan.intake.followup.banner': {
    en: 'You have an appointment scheduled for {{date}}',
    es: 'Tiene una cita el {{date}}',
    child: {
      en: '{{dependent_member_name}} has an appointment scheduled for {{date}}',
      es: '{{dependent_member_name}} tiene una cita el {{date}}',
    },
  },
  'care.plan.intake.followup.banner.date': {
    en: 'dddd, MMMM D [at] h:mm A',
    es: 'dddd D [de] MMMM [a las] h:mm A',
  },
  'care.plan.intake.followup.banner.today': {
    en: 'You have an appointment scheduled for today - {{date}}',
    es: 'Tiene una cita hoy, {{date}}',
    child: {
      en: '{{dependent_member_name}} has an appointment scheduled for today - {{date}}',
      es: '{{dependent_member_name}} tiene una cita hoy, {{date}}',
    },
  },
  'care.plan.intake.followup.banner.tomorrow': {
    en: 'You have an appointment scheduled for tomorrow - {{date}}',
    es: 'Tiene una cita mañana, {{date}}',
    child: {
      en: '{{dependent_member_name}} has an appointment scheduled for tomorrow - {{date}}',
      es: '{{dependent_member_name}} tiene una cita mañana, {{date}}',
    },
  },
  'care.plan.intake.followup.banner.undated': {
    en: 'You have an appointment scheduled',
    es: 'Tiene una cita',
    child: {
      en: '{{dependent_member_name}} has an appointment scheduled',
      es: '{{dependent_member_name}} tiene una cita',
    },
  },
  'care.plan.intake.followup.pre.checkin.banner': {
    en: 'You have an appointment scheduled for {{date}}',
    es: 'Tiene una cita el {{date}}',
    child: {
      en: '{{dependent_member_name}} has an appointment scheduled for {{date}}',
      es: '{{dependent_member_name}} tiene una cita el {{date}}',
    },
  },
  'care.plan.labs.instructions.title': { en: 'INSTRUCTIONS', es: 'INSTRUCCIONES' },
  'care.plan.notes.empty.description': {
    en: 'You have no notes from your clinician.',
    es: 'No tiene notas de su médico.',
    child: {
      en: '{{dependent_member_name}} has no notes from a clinician.',
      es: '{{dependent_member_name}} no tiene notas de un médico.',
    },
  },
  'care.plan.notes.title': { en: 'Clinician’s note', es: 'Nota del médico' },
  'care.plan.own': {
    en: 'This is your own care plan.',
    es: 'Este es su propio plan de atención.',
    child: {
      en: 'This is your own care plan. What was ordered for {{dependent_member_name}} is in the chat of each visit.',
      es: 'Este es su propio plan de atención. Lo que se indicó para {{dependent_member_name}} está en el chat de cada consulta.',
    },
  },
  'care.plan.performers.exact_sciences.reg.ex': 'Exact Sciences',
  'care.plan.performers.orvane.reg.ex': 'orvane',
  'care.plan.performers.pravel.reg.ex': 'pravel',
  'care.plan.performers.radnet.reg.ex': 'radnet',
  'care.plan.performers.wendril.reg.ex': 'wendril',
  'care.plan.prescriptions.chip.delivery': { en: 'DELIVERY', es: 'ENTREGA' },
  'care.plan.prescriptions.chip.pickup': { en: 'PICK UP', es: 'PARA RECOGER' },
  'care.plan.prescriptions.details': { en: 'PHARMACY', es: 'FARMACIA' },
  'care.plan.prescriptions.empty.description': {
    en: 'You have no prescriptions.',
    es: 'No tiene recetas.',
    child: { en: '{{dependent_member_name}} has no prescriptions.', es: '{{dependent_member_name}} no tiene recetas.' },
  },
  'care.plan.prescriptions.heading': { en: 'Prescriptions', es: 'Recetas' },
  'care.plan.prescriptions.instructions': { en: 'INSTRUCTIONS', es: 'INSTRUCCIONES' },
  'care.plan.prescriptions.order.date': { en: 'ORDER DATE', es: 'FECHA DE LA RECETA' },
  'care.plan.referrals.action.button.label': { en: 'View PDF', es: 'Ver PDF' },
  'care.plan.referrals.details.section.title': { en: 'DETAILS', es: 'DATOS' },
  'care.plan.referrals.empty.description': {
    en: 'You don’t have any referrals from Redu Rivore.',
    es: 'No tiene derivaciones de Redu Rivore.',
    child: {
      en: '{{dependent_member_name}} doesn’t have any referrals from Redu Rivore.',
      es: '{{dependent_member_name}} no tiene derivaciones de Redu Rivore.',
    },
  },
  'care.plan.referrals.instructions.section.title': { en: 'INSTRUCTIONS', es: 'INSTRUCCIONES' },
  'care.plan.referrals.non.specific.instructions': {
    en: 'To complete your referral, view the pdf, and find a facility to book an appointment.',
    es: 'Para completar su derivación, vea el PDF y busque un centro donde pedir una cita.',
  },
  'care.plan.referrals.order.date': { en: 'ORDER DATE', es: 'FECHA DE LA DERIVACIÓN' },
  'care.plan.referrals.ordered.by': { en: 'Ordered by', es: 'Indicado por' },
  'care.plan.referrals.ordered.by.placeholder': 'Pravel-Nerith',
  'care.plan.referrals.specific.instructions': {
    en: 'Contact this location to schedule your referral.',
    es: 'Comuníquese con este centro para pedir su cita.',
  },
  'care.plan.referrals.title': { en: 'Referrals', es: 'Derivaciones' },
  'care.plan.tasks.button': { en: 'How to do it', es: 'Cómo hacerlo' },
  'care.plan.tasks.empty.description': {
    en: 'You have nothing to do.',
    es: 'No tiene nada pendiente.',
    child: {
      en: '{{dependent_member_name}} has nothing to do.',
      es: '{{dependent_member_name}} no tiene nada pendiente.',
    },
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
    child: { en: '{{dependent_member_name}} has no lab tests.', es: '{{dependent_member_name}} no tiene análisis.' },
  },
  'care.plan.tests.exact_sciences': 'Exact Sciences Laboratories',
  'care.plan.tests.instructions.and.details.bottom.sheet.title': {
    en: 'Instructions & details',
    es: 'Instrucciones y detalles',
  },
  'care.plan.tests.instructions.and.details.label': { en: 'Instructions & details', es: 'Instrucciones y detalles' },
  'care.plan.tests.lab.due.date': { en: 'DUE DATE', es: 'FECHA LÍMITE' },
  'care.plan.tests.lab.tag.ordered.by.v2': { en: 'Ordered by', es: 'Indicado por' },
  'care.plan.tests.lab.tag.ordered.by.v2.placeholder': 'ReduRivore',
  'care.plan.tests.labcorp': 'LabCorp',
  'care.plan.tests.labcorp.location.search.url': `${BACKEND}/pages/labs/labcorp`,
  'care.plan.tests.locate.me.button': { en: 'Locate Lab', es: 'Buscar laboratorio' },
  'care.plan.tests.orvane': 'Orvane Clinic Laboratories',
  'care.plan.tests.orvane.instructions': {
    en: 'Schedule lab on Orvane Clinic patient portal, complete tests by the due date at any Orvane Clinic laboratory.',
    es: 'Pida su cita en el portal para pacientes de Orvane Clinic y hágase los análisis antes de la fecha límite en cualquier laboratorio de Orvane Clinic.',
  },
  'care.plan.tests.orvane.schedule.button': { en: 'Schedule Orvane', es: 'Cita en Orvane' },
  'care.plan.tests.primary.button': { en: 'Read instructions', es: 'Leer las instrucciones' },
  'care.plan.tests.quest': 'Quest',
  'care.plan.tests.quest.location.search.url': `${BACKEND}/pages/labs/quest`,
  'care.plan.tests.schedule.button': { en: 'Schedule', es: 'Pedir cita' },
  'care.plan.tests.see.results.button.title': { en: 'See Results', es: 'Ver resultados' },
  'care.plan.treatments.approved': { en: 'Ready for you to accept', es: 'Lista para que la acepte' },
  'care.plan.treatments.button': { en: 'See the treatment', es: 'Ver el tratamiento' },
  'care.plan.treatments.delivery': { en: 'DELIVERY', es: 'ENVÍO' },
  'care.plan.treatments.heading': { en: 'Treatments', es: 'Tratamientos' },
  'care.plan.treatments.in_review': { en: 'A clinician is reviewing it', es: 'Un profesional lo está revisando' },
  'care.plan.tests.title': { en: 'Tests', es: 'Análisis' },
  'care.plan.tests.wendril': 'Wendril',
  'care.plan.tests.wendril.schedule.button': { en: 'Schedule', es: 'Pedir cita' },
  'care.team.lab_performer.exact_sciences_laboratories': 'Exact Sciences Laboratories',
  'carePlan.care_plan_home.lab_instructions.v2': {
    en: 'Make an appointment at {{location}}{{^location}}a laboratory near you{{/location}}, and have your tests done by the due date.',
    es: 'Pida una cita en {{location}}{{^location}}un laboratorio cercano{{/location}} y hágase los análisis antes de la fecha límite.',
  },
  'carePlan.care_plan_home.lab_instructions.v2.results.ready': {
    en: 'Your results are ready.',
    es: 'Sus resultados están listos.',
  },
  'carePlan.task.not_saved': {
    en: 'We couldn’t mark your task as done',
    es: 'No pudimos marcar su tarea como hecha',
  },
  'carePlan.infoScreen.lab.instructions.headerTitle': { en: 'Lab instructions', es: 'Instrucciones' },
  'care.plan.apple.maps.name.ios': { en: 'Maps', es: 'Mapas' },
  'care.plan.google.maps.name.android': { en: 'Maps', es: 'Mapas' },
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
  'care.plan.tests.wendril.instructions': {
    en: 'Schedule lab on Wendril patient portal',
    es: 'Pida su cita en el portal para pacientes de Wendril',
  },
  'carePlanItemInfo.labs.howItWorks.content': {
    en: '- Bring a photo ID and your insurance card.\n- Ask whether you should come with an empty stomach.\n- Most results are here within three days.',
    es: '- Lleve una identificación con foto y su tarjeta del seguro.\n- Pregunte si debe ir en ayunas.\n- La mayoría de los resultados llegan aquí en tres días.',
  },
  'carePlanItemInfo.labs.howItWorks.heading': {
    en: 'We have sent your order to **{{location}}{{^location}}the laboratory{{/location}}**.',
    es: 'Hemos enviado su orden a **{{location}}{{^location}}un laboratorio{{/location}}**.',
  },
  'weight.management.learn.more': {
    en: `There is more to read about losing weight on [our website](${BACKEND}/pages/site/weight-management).`,
    es: `Lea más sobre cómo bajar de peso en [nuestro sitio web](${BACKEND}/pages/site/weight-management).`,
  },
};
