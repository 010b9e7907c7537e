import { BACKEND } from '../backend-address';
import type { Texts } from './text';

/** Booking a visit, its front desk and its waiting room. */
export const visitSchedulerTexts: Texts = {
  'accounts.onboarding.supportFooter.link': { en: 'Contact us', es: 'Contáctenos' },
  'accounts.onboarding.supportFooter.supportLink': `${BACKEND}/pages/help/contact`,
  'accounts.onboarding.supportFooter.text': { en: 'Need help?', es: '¿Necesita ayuda?' },
  'cancel.appointment.failed': {
    en: 'Your visit wasn’t cancelled. Please try again.',
    es: 'Su visita no se canceló. Inténtelo de nuevo.',
  },
  'common.about': { en: 'About', es: 'Acerca de' },
  'common.care_team': { en: 'Care team', es: 'Equipo de atención' },
  'common.education': { en: 'Education', es: 'Formación' },
  'common.languages': { en: 'Languages', es: 'Idiomas' },

  'scheduler.v2.check-in.time.warning': {
    en: 'Check in from {{slotCheckInTime}}',
    es: 'Regístrese desde las {{slotCheckInTime}}',
  },
  'scheduler.v2.day.picker.header.title': { en: 'Choose a day', es: 'Elija un día' },
  'scheduler.v2.day.picker.today': { en: 'Today', es: 'Hoy' },
  'scheduler.v2.day.picker.tomorrow': { en: 'Tomorrow', es: 'Mañana' },
  'scheduler.v2.header.check.in': { en: 'Your visit', es: 'Su visita' },
  'scheduler.v2.header.followup': { en: 'Upcoming appointment', es: 'Próxima cita' },
  'scheduler.v2.header.title': { en: 'Book a visit', es: 'Reservar una visita' },
  'scheduler.v2.no.slots.subtitle': {
    en: 'We add new times every day, so please check back soon.',
    es: 'Añadimos horarios cada día. Vuelva a consultar pronto.',
  },
  'scheduler.v2.no.slots.title.days': {
    en: 'No times in the next {{days}} days',
    es: 'Sin horarios en los próximos {{days}} días',
  },
  'scheduler.v2.reschedule.button.title': { en: 'Reschedule', es: 'Cambiar la hora' },
  'scheduler.v2.schedule.button.title': { en: 'Schedule', es: 'Reservar' },
  'scheduler.v2.screen.subtitle': { en: 'Clinician visits are 30 minutes.', es: 'Las visitas duran 30 minutos.' },
  'scheduler.v2.screen.title': { en: 'Schedule your video visit', es: 'Reserve su visita por video' },
  'scheduler.v2.slot.picker.assigned_provider': { en: 'Your provider', es: 'Su profesional' },
  'scheduler.v2.slot.picker.header.title': { en: 'Available providers', es: 'Profesionales disponibles' },
  'scheduler.v2.slot.picker.next_availability.cta': { en: 'View next availability', es: 'Ver el próximo horario' },
  'scheduler.v2.slot.picker.next_availability.text': {
    en: 'Next available appointment on {{date}}',
    es: 'Próxima cita disponible: {{date}}',
  },
  'scheduler.v2.slot.picker.on-demand.slot.label': { en: 'Select', es: 'Elegir' },
  'scheduler.v2.slot.picker.on-demand.slot.subtitle': {
    en: 'This option adds you to the queue.',
    es: 'Esta opción lo pone en la fila de espera.',
  },
  'scheduler.v2.slot.picker.on-demand.slot.title': {
    en: 'Next available provider',
    es: 'Primer profesional disponible',
  },
  'scheduler.v2.slot.picker.provider.language.en-US': { en: 'English', es: 'inglés' },
  'scheduler.v2.slot.picker.provider.language.es-US': { en: 'Spanish', es: 'español' },
  'scheduler.v2.slot.picker.provider.language.other': { en: 'other', es: 'más' },
  'scheduler.v2.slot.picker.provider.language.others': { en: 'others', es: 'más' },
  'scheduler.v2.slot.picker.provider.languages.prefix': { en: 'Speaks ', es: 'Habla ' },

  'scheduler.v2.filters.title': { en: 'Filters', es: 'Filtros' },
  'scheduler.v2.language.default': { en: ' (default)', es: ' (predeterminado)' },
  'scheduler.v2.language.english_speaker': { en: 'Speaks English', es: 'Habla inglés' },
  'scheduler.v2.language.header': { en: 'Filters', es: 'Filtros' },
  'scheduler.v2.language.spanish_speaker': { en: 'Speaks Spanish', es: 'Habla español' },
  'scheduler.v2.language.subtitle': {
    en: 'Filter by languages the provider speaks.',
    es: 'Filtre por los idiomas que habla el profesional.',
  },
  'scheduler.v2.language.title': { en: 'Language', es: 'Idioma' },

  'scheduler.v2.appointment.confirmation.confirm.button.title': { en: 'Confirm', es: 'Confirmar' },
  'scheduler.v2.appointment.confirmation.scheduled.confirm_cta': { en: 'Confirm appointment', es: 'Confirmar la cita' },
  'scheduler.v2.appointment.confirmation.scheduled.edit_cta': {
    en: 'Edit date or time',
    es: 'Cambiar el día o la hora',
  },
  'scheduler.v2.appointment.confirmation.scheduled.header': { en: 'Everything looks good?', es: '¿Está todo bien?' },
  'scheduler.v2.appointment.confirmation.scheduled.subtitle': {
    en: 'Review the information below and confirm it’s correct.',
    es: 'Revise la información y confirme que es correcta.',
  },
  'scheduler.v2.appointment.confirmation.visit.details.subtitle': {
    en: 'This option adds you to the queue. We’ll match you with the next available provider.',
    es: 'Esta opción lo pone en la fila de espera. Le atenderá el primer profesional disponible.',
  },
  'scheduler.v2.appointment.confirmation.visit.details.title': { en: 'On-demand visit', es: 'Visita sin cita' },
  'scheduler.v2.translator.search.no.results': { en: 'No results for', es: 'Sin resultados para' },
  'scheduler.v2.translator.search.placeholder': { en: 'Select your language', es: 'Elija su idioma' },
  'scheduler.v2.translator.subtitle': {
    en: 'Check this box if you want a translator to join the appointment with your provider',
    es: 'Marque esta casilla si quiere que un intérprete participe en la cita',
  },
  'scheduler.v2.translator.title': { en: 'I need a translator', es: 'Necesito un intérprete' },

  'scheduler.v2.error.failed-get-slots': { en: 'The times weren’t loaded', es: 'No se cargaron los horarios' },
  'scheduler.v2.error.failed-get-visit': { en: 'Your visit wasn’t loaded', es: 'No se cargó su visita' },
  'scheduler.v2.error.failed.to.cancel.title': { en: 'Your visit wasn’t cancelled', es: 'Su visita no se canceló' },
  'scheduler.v2.error.failed.to.check-in.body': {
    en: 'Please check your connection and try again.',
    es: 'Compruebe su conexión e inténtelo de nuevo.',
  },
  'scheduler.v2.error.failed.to.check-in.title': { en: 'You’re not checked in yet', es: 'Aún no se ha registrado' },
  'scheduler.v2.error.failed.to.create.title': { en: 'Your visit wasn’t booked', es: 'Su visita no se reservó' },
  'scheduler.v2.error.failed.to.parse.intents.subtitle': {
    en: 'Please write to your care team.',
    es: 'Escriba a su equipo de atención.',
  },
  'scheduler.v2.error.failed.to.parse.intents.title': {
    en: 'The questions can’t be opened',
    es: 'No se pueden abrir las preguntas',
  },
  'scheduler.v2.error.failed.to.save.translator.subtitle': { en: 'Please try again', es: 'Inténtelo de nuevo' },
  'scheduler.v2.error.failed.to.save.translator.title': {
    en: 'Failed to save the translator language',
    es: 'No se guardó el idioma del intérprete',
  },
  'scheduler.v2.error.not-selected-slots': { en: 'Please choose a time first', es: 'Elija primero un horario' },
  'scheduler.v2.error.slot-taken.body': { en: 'Please choose another one.', es: 'Elija otro.' },
  'scheduler.v2.error.slot-taken.title': { en: 'This time was just taken', es: 'Este horario acaba de ocuparse' },

  'followup.canceled.appointment.info': {
    en: 'Your appointment was cancelled. Select a new time to meet with your clinician.',
    es: 'Su cita se canceló. Elija un nuevo horario con su profesional.',
  },
  'followup.canceled.appointment.title': { en: 'Cancelled appointment', es: 'Cita cancelada' },
  'followup.missed.appointment.title': { en: 'Missed appointment', es: 'Cita perdida' },
  'scheduler.v2.additional.info.required.info': {
    en: 'Review your information with the care team to proceed with your appointment.',
    es: 'Revise su información con el equipo de atención para continuar con la cita.',
  },
  'scheduler.v2.additional.info.required.reviewing.info': {
    en: 'You don’t need to do anything else right now. We’ll message you when it’s time to join your appointment.',
    es: 'No necesita hacer nada más por ahora. Le avisaremos cuando pueda entrar en la cita.',
  },
  'scheduler.v2.additional.info.required.reviewing.title': {
    en: 'We’re reviewing your info',
    es: 'Estamos revisando sus datos',
  },
  'scheduler.v2.additional.info.required.scheduled.info': {
    en: 'Review your information with your care team to proceed. We can hold your slot until 10 minutes before your appointment.',
    es: 'Revise su información con su equipo de atención. Podemos guardar su horario hasta 10 minutos antes de la cita.',
  },
  'scheduler.v2.additional.info.required.scheduled.title': {
    en: 'Contact your care team now',
    es: 'Contacte ahora con su equipo de atención',
  },
  'scheduler.v2.additional.info.required.title': { en: 'We need more from you', es: 'Necesitamos más datos' },
  'scheduler.v2.additional.info.scheduled.reviewing.info': {
    en: 'Our care team is reviewing your information for your clinician. This only takes a few minutes.',
    es: 'Nuestro equipo está revisando su información para su profesional. Solo tardará unos minutos.',
  },
  'scheduler.v2.additional.info.scheduled.reviewing.title': {
    en: 'We’re reviewing your info',
    es: 'Estamos revisando sus datos',
  },
  'scheduler.v2.appointment.confirmed.info': {
    en: 'Feel free to leave the app. We’ll text you when it’s time for your appointment.',
    es: 'Puede salir de la aplicación. Le escribiremos cuando llegue la hora de su cita.',
  },
  'scheduler.v2.appointment.confirmed.title': { en: 'You’re all set!', es: '¡Todo listo!' },
  'scheduler.v2.appointment.cta.begin.pre.checkin.disabled': {
    en: 'Questions open a week before',
    es: 'Las preguntas se abren una semana antes',
  },
  'scheduler.v2.appointment.cta.begin.pre.checkin.enabled': { en: 'Prepare for your visit', es: 'Preparar la visita' },
  'scheduler.v2.appointment.cta.contactCareTeam': { en: 'Contact care team', es: 'Contactar con el equipo' },
  'scheduler.v2.appointment.cta.join': { en: 'Join', es: 'Entrar' },
  'scheduler.v2.appointment.cta.reschedule': { en: 'Reschedule', es: 'Cambiar la hora' },
  'scheduler.v2.appointment.unknown.title': {
    en: 'The app can’t show where this visit stands',
    es: 'La aplicación no puede mostrar el estado de esta visita',
  },
  'scheduler.v2.canceled.appointment.info': {
    en: 'Your appointment was cancelled. Select a new time to meet with your clinician.',
    es: 'Su cita se canceló. Elija un nuevo horario con su profesional.',
  },
  'scheduler.v2.canceled.appointment.title': { en: 'Cancelled appointment', es: 'Cita cancelada' },
  'scheduler.v2.follow-up.cancel.modal.body': {
    en: 'Your clinician planned this follow-up. You can book a new time later.',
    es: 'Su profesional planificó este seguimiento. Podrá reservar otro horario más adelante.',
  },
  'scheduler.v2.follow-up.cancel.modal.close': { en: 'Keep it', es: 'Mantenerla' },
  'scheduler.v2.follow-up.cancel.modal.cta': { en: 'Cancel appointment', es: 'Cancelar la cita' },
  'scheduler.v2.follow-up.cancel.modal.title': { en: 'Cancel this follow-up?', es: '¿Cancelar este seguimiento?' },
  'scheduler.v2.follow-up.pre-check-in.active.info': {
    en: 'Please answer a few questions before your visit. You can join it 15 minutes before it starts.',
    es: 'Responda algunas preguntas antes de la visita. Podrá entrar 15 minutos antes de que empiece.',
  },
  'scheduler.v2.follow-up.pre-check-in.active.title': { en: 'Appointment confirmed', es: 'Cita confirmada' },
  'scheduler.v2.follow-up.pre-check-in.inactive.info': {
    en: 'A week before your visit, we’ll ask you a few questions here.',
    es: 'Una semana antes de la visita le haremos aquí algunas preguntas.',
  },
  'scheduler.v2.follow-up.pre-check-in.inactive.title': { en: 'Appointment confirmed', es: 'Cita confirmada' },
  'scheduler.v2.follow-up.reschedule.modal.body': {
    en: 'Your clinician planned this follow-up. Please choose a time close to it.',
    es: 'Su profesional planificó este seguimiento. Elija un horario cercano.',
  },
  'scheduler.v2.follow-up.reschedule.modal.close': { en: 'Keep it', es: 'Mantenerla' },
  'scheduler.v2.follow-up.reschedule.modal.cta': { en: 'Choose a new time', es: 'Elegir otro horario' },
  'scheduler.v2.follow-up.reschedule.modal.title': { en: 'Move this follow-up?', es: '¿Cambiar este seguimiento?' },
  'scheduler.v2.missed.appointment.info': {
    en: 'Sorry we missed you! Select a new time to meet with your clinician.',
    es: '¡Sentimos no haberle visto! Elija un nuevo horario con su profesional.',
  },
  'scheduler.v2.missed.appointment.info.no.reschedule': {
    en: 'Sorry we missed you! Please contact the care team to reschedule your appointment.',
    es: '¡Sentimos no haberle visto! Contacte con el equipo de atención para cambiar la cita.',
  },
  'scheduler.v2.missed.appointment.title': { en: 'Missed appointment', es: 'Cita perdida' },
  'scheduler.v2.time.for.appointment.info': {
    en: 'If you can no longer make it you can cancel or reschedule with no cost to you.',
    es: 'Si ya no puede asistir, puede cancelar o cambiar la cita sin costo.',
  },
  'scheduler.v2.time.for.appointment.title': { en: 'It’s time for your appointment', es: 'Es la hora de su cita' },
  'scheduler.v2.wait.almost.over.info': {
    en: 'You can go ahead and join your visit. Your clinician will be with you shortly.',
    es: 'Ya puede entrar en su visita. Su profesional le atenderá en breve.',
  },
  'scheduler.v2.wait.almost.over.title': { en: 'The wait is almost over!', es: '¡Ya casi es su turno!' },

  'scheduler.v2.scheduled_web.check_in_by': {
    en: 'Check in by {{endDate}}',
    es: 'Regístrese antes de las {{endDate}}',
  },
  'scheduler.v2.scheduled_web.subtitle': { en: 'Next available provider', es: 'Primer profesional disponible' },
  'scheduler.v2.scheduled_web.title_demand': { en: 'Your visit can begin', es: 'Su visita puede empezar' },
  'scheduler.v2.scheduled_web.title_scheduled': { en: 'Your visit is booked', es: 'Su visita está reservada' },

  'psr.waiting.room.action.required.details': {
    en: 'A provider can’t meet you until you contact the care team to complete your information.',
    es: 'Para que le atiendan, contacte con el equipo de atención y complete sus datos.',
  },
  'psr.waiting.room.action.required.status': {
    en: 'ACTION REQUIRED - MISSING INFORMATION',
    es: 'ACCIÓN NECESARIA: FALTAN DATOS',
  },
  'psr.waiting.room.cancel.info': { en: 'Cancel your visit with no cost to you.', es: 'Cancele su visita sin costo.' },
  'psr.waiting.room.cancel.visit': { en: 'Cancel visit', es: 'Cancelar la visita' },
  'psr.waiting.room.cant.make.your.visit': { en: 'Can’t make your visit?', es: '¿No puede asistir?' },
  'psr.waiting.room.in.progress.status': {
    en: 'Your visit is now in progress. {{doctor}} is in the room',
    es: 'Su visita ha empezado. {{doctor}} está en la sala',
  },
  'psr.waiting.room.missed.appointment': { en: 'MISSED APPOINTMENT', es: 'CITA PERDIDA' },
  'psr.waiting.room.missed.appointment.heading': {
    en: 'Sorry we missed you! Select a new time to meet with your provider.',
    es: '¡Sentimos no haberle visto! Elija un nuevo horario.',
  },
  'psr.waiting.room.ready.details': {
    en: 'Please stay here in the waiting room. The provider will join when it’s your turn.',
    es: 'Quédese aquí, en la sala de espera. El profesional entrará cuando sea su turno.',
  },
  'psr.waiting.room.ready.details.heading': { en: 'You’re in the queue', es: 'Está en la fila de espera' },
  'psr.waiting.room.ready.details.heading.scheduled': {
    en: 'Your visit is about to begin',
    es: 'Su visita va a empezar',
  },
  'psr.waiting.room.ready.details.scheduled': {
    en: 'Please stay here in the waiting room. The provider will join at the time of your visit.',
    es: 'Quédese aquí, en la sala de espera. El profesional entrará a la hora de su visita.',
  },
  'psr.waiting.room.ready.status': { en: 'YOU’RE READY FOR YOUR VISIT', es: 'TODO LISTO PARA SU VISITA' },
  'psr.waiting.room.reschedule': { en: 'Reschedule', es: 'Cambiar la hora' },
  'psr.waiting.room.review.details': {
    en: 'This should take only a few minutes. We’ll let you know if we need anything, so please stand by here in the waiting room.',
    es: 'Solo tardará unos minutos. Quédese en la sala de espera por si necesitamos algo.',
  },
  'psr.waiting.room.review.status': { en: 'REVIEWING YOUR INFO', es: 'REVISANDO SUS DATOS' },
};
