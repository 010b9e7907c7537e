import type { Texts } from './text';

/** Booking, moving and starting a primary-care visit. */
export const primaryCareVisitTexts: Texts = {
  'care.team.scheduler.tab.other': { en: 'Other providers', es: 'Otros profesionales' },
  'care.team.scheduler.tab.pcp': { en: 'Your provider', es: 'Su profesional' },
  'common.error.occurred': { en: 'Error occurred', es: 'Ocurrió un error' },
  'scheduler.appointment.info.cancel': { en: 'Cancel visit', es: 'Cancelar la consulta' },
  'scheduler.appointment.info.out.of.time.body': {
    en: 'The scheduled time for this visit has passed.',
    es: 'La hora de esta consulta ya pasó.',
  },
  'scheduler.appointment.info.out.of.time.title': {
    en: 'Oops, this visit is over',
    es: 'Vaya, esta consulta ya terminó',
  },
  'scheduler.appointment.info.popup.cancel.button': { en: 'No, I’d like to keep it', es: 'No, quiero mantenerla' },
  'scheduler.appointment.info.popup.submit.button': { en: 'Cancel the visit', es: 'Cancelar la consulta' },
  'scheduler.appointment.info.popup.title': {
    en: 'Cancel this scheduled visit?',
    es: '¿Cancelar esta consulta?',
  },
  'scheduler.appointment.info.reminder': {
    en: 'We’ll send you reminders before it’s time to join the visit in the app.',
    es: 'Le enviaremos recordatorios antes de que llegue la hora de unirse a la consulta en la aplicación.',
  },
  'scheduler.appointment.info.reschedule': { en: 'Reschedule', es: 'Cambiar la hora' },
  'scheduler.appointment.info.start.visit': { en: 'Start visit now', es: 'Empezar la consulta' },
  'scheduler.appointment.info.title': {
    en: 'Your live visit is set for:',
    es: 'Su consulta en vivo es el:',
  },
  'scheduler.appointment.not.available.popup.body': {
    en: 'This time is no longer available.',
    es: 'Esta hora ya no está disponible.',
  },
  'scheduler.appointment.not.available.popup.submit.button': { en: 'Pick another time', es: 'Elegir otra hora' },
  'scheduler.appointment.not.available.popup.title': { en: 'Oops!', es: '¡Vaya!' },
  'scheduler.back.popup.body': {
    en: 'You need to confirm a date and time to finish.',
    es: 'Para terminar tiene que confirmar un día y una hora.',
  },
  'scheduler.back.popup.cancel.button': { en: 'Close without scheduling', es: 'Cerrar sin pedir cita' },
  'scheduler.back.popup.submit.button': { en: 'Return to scheduling', es: 'Volver a la cita' },
  'scheduler.back.popup.title': { en: 'Close without scheduling?', es: '¿Cerrar sin pedir cita?' },
  'scheduler.hours.picker.afternoon.title': { en: 'Afternoon', es: 'Tarde' },
  'scheduler.hours.picker.evening.title': { en: 'Evening', es: 'Noche' },
  'scheduler.hours.picker.morning.title': { en: 'Morning', es: 'Mañana' },
  'scheduler.keep.popup.body': {
    en: 'Your visit stays booked for {{time}}.',
    es: 'Su consulta sigue reservada para el {{time}}',
  },
  'scheduler.keep.popup.keep': { en: 'Keep it', es: 'Mantenerla' },
  'scheduler.keep.popup.title': { en: 'Keep your time?', es: '¿Mantener la hora?' },
  'scheduler.reset.popup.cancel.button': { en: 'OK', es: 'De acuerdo' },
  'scheduler.reset.popup.title': {
    en: 'Error requesting live visit',
    es: 'No se pudo empezar la consulta',
  },
  'scheduler.screen.confirm.button': { en: 'Schedule this time', es: 'Pedir esta cita' },
  'scheduler.screen.days.former': { en: 'Earlier days', es: 'Días anteriores' },
  'scheduler.screen.days.later': { en: 'Later days', es: 'Días siguientes' },
  'scheduler.screen.days.page': { en: 'Page', es: 'Página' },
  'scheduler.screen.header.cancel.visit.button.text': { en: 'Cancel visit', es: 'Cancelar la consulta' },
  'scheduler.screen.header.description': {
    en: 'Pick a day and time that works for you. You will need a stable internet connection.',
    es: 'Elija el día y la hora que le convengan. Necesitará una conexión a Internet estable.',
  },
  'scheduler.screen.header.title': { en: 'Schedule your visit', es: 'Pida su cita' },
  'scheduler.screen.no.free.dates.high.demand': {
    en: 'Sorry, we couldn’t find any available times due to high demand.',
    es: 'Lo sentimos, no hay horas libres por la gran demanda.',
  },
  'scheduler.screen.no.free.dates.other.providers': {
    en: 'Please book a time with your provider',
    es: 'Pida una cita con su profesional',
  },
  'scheduler.screen.no.free.dates.title': { en: 'No times available', es: 'No hay horas libres' },
  'scheduler.screen.no.free.dates.try.again.phone': {
    en: '+16175550100',
    partners: { pravel: '+16175550100', orvane_cresh: '+16175550101', wendril: '+16175550102' },
  },
  'scheduler.screen.no.free.dates.try.again': {
    en: 'Please check back later or call our Care Team for assistance in scheduling at',
    es: 'Vuelva a intentarlo más tarde o llame a nuestro equipo de atención para pedir cita:',
  },
  'scheduler.screen.no.free.dates.your_provider': {
    en: 'Please book a time with another member of your care team',
    es: 'Pida una cita con otro miembro de su equipo de atención',
  },
};
