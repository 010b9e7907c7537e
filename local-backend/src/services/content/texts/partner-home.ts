/*
 * Supplies the texts, links and settings for the partners' home tab and for choosing whom a visit
 * is for. Entries come in several shapes: a language pair, a bare string for video_visit.state,
 * and an English value with a partners map for the phone link and the portal address. In those
 * two, the general value repeats one partner's value, so changing one leaves the other as it was.
 * The follow-up banner switches its opening on {{intake}}: with "Asthma" it reads "Asthma: your
 * follow-up is due on May 3.", without it "Your follow-up is due on May 3." The inverted section
 * supplies the capital letter.
 */
import { BACKEND } from '../backend-address';
import type { Texts } from './text';

/** The home tab of the partners' editions, and the start of a visit from it. */
export const partnerHomeTexts: Texts = {
  'access.qorb-link': { en: 'Open your patient portal', es: 'Abra su portal del paciente' },
  'additional.resources.title': { en: 'Additional resources', es: 'Más recursos' },
  'care.plan.followup.banner_with_intake': {
    en: '{{#intake}}{{intake}}: your{{/intake}}{{^intake}}Your{{/intake}} follow-up is due on {{date}}.',
    es: '{{#intake}}{{intake}}: su{{/intake}}{{^intake}}Su{{/intake}} seguimiento está previsto para el {{date}}.',
  },
  'concierge.phone.link': {
    en: 'tel:+16175550100',
    partners: { pravel: 'tel:+16175550100', orvane_cresh: 'tel:+16175550101', wendril: 'tel:+16175550102' },
  },
  'home.tab.header.recommended': { en: 'Recommended for you', es: 'Recomendado para usted' },
  'home.tab.pediatric_care.primary_button': { en: 'Add a child', es: 'Agregar un hijo' },
  'home.tab.pediatric_care.secondary_button': { en: 'Not now', es: 'Ahora no' },
  'home.tab.pediatric_care.subtitle': {
    en: 'Add your children to get care for them, day or night.',
    es: 'Añada a sus hijos para que reciban atención, de día o de noche.',
  },
  'home.tab.pediatric_care.title': { en: 'Care for your family', es: 'Atención para su familia' },
  'home.tab.pediatric_care.tooltip_button': { en: 'Okay', es: 'Entendido' },
  'home.tab.pediatric_care.tooltip_text': {
    en: 'You can add a child here at any time, and switch between your family members.',
    es: 'Aquí puede agregar un hijo cuando quiera y cambiar de familiar.',
  },
  'home.tab.video_visit.available_section.text': {
    en: '{{lower}} to {{upper}} min wait',
    es: 'De {{lower}} a {{upper}} min de espera',
  },
  'home.tab.video_visit.available_section.text_error': { en: 'Open now', es: 'Abierto ahora' },
  'home.tab.video_visit.available_section.text_loading': { en: 'Checking…', es: 'Consultando…' },
  'home.tab.video_visit.available_section.title': { en: 'Available now', es: 'Disponible ahora' },
  'home.tab.video_visit.cta': { en: 'See a clinician', es: 'Consultar a un profesional' },
  'home.tab.video_visit.scheduled.text': {
    en: 'Openings in {{daysAmount}} days: {{slotsAmount}}',
    es: 'Citas en {{daysAmount}} días: {{slotsAmount}}',
  },
  'home.tab.video_visit.scheduled.text_error': { en: 'Choose a time', es: 'Elija una hora' },
  // Also stands when no time is free.
  'home.tab.video_visit.scheduled.text_loading': { en: 'See open times', es: 'Vea los horarios' },
  'home.tab.video_visit.scheduled.title': { en: 'Scheduled', es: 'Con cita' },
  'home.tab.video_visit.state': 'MA',
  'home.tab.video_visit.title': { en: 'Book a video visit', es: 'Pida una videoconsulta' },
  'looking.for.in.person.care.team': {
    en: '**Looking for your in-person care team?**',
    es: '**¿Busca a su equipo presencial?**',
  },
  'my.qorb-link.learn.more.title': { en: 'Your patient portal', es: 'Su portal del paciente' },
  'my.qorb-link.url': {
    en: `${BACKEND}/pages/orvane`,
    partners: {
      pravel: `${BACKEND}/pages/portal`,
      orvane_cresh: `${BACKEND}/pages/orvane`,
      wendril: `${BACKEND}/pages/portal`,
    },
  },
  'preIntake.selectProfile.header': { en: 'New visit', es: 'Nueva consulta' },
  'preIntake.selectProfile.new': { en: 'Add a child', es: 'Agregar un hijo' },
  'preIntake.selectProfile.text': { en: 'Who is this visit for?', es: '¿Para quién es la consulta?' },
  'profile.picker.home.placeholder.name': { en: 'Hi {{name}}', es: 'Hola, {{name}}' },
};

/**
 * Adds a child variant where the wording would otherwise address the member: it is nested in the
 * entry, has its own English and Spanish, and names the child through {{dependent_member_name}}.
 * The two "Due" texts address nobody by name or possessive, so they have no such variant. Their
 * line break sits inside the {{#intake}} section: with "Asthma" and May 3 the card shows "Asthma"
 * above "Due May 3", and without an intake it starts at "Due" with no empty line. Moving the break
 * outside the section would leave that empty line behind.
 */
export const partnerHomeLongTexts: Texts = {
  'assistance.card.content': {
    en: 'Call us and we’ll find the right care for you.',
    es: 'Llámenos y le ayudaremos a encontrar atención.',
    child: {
      en: 'Call us about care for {{dependent_member_name}}.',
      es: 'Llámenos para hablar de la atención de {{dependent_member_name}}.',
    },
  },
  'assistance.card.content.book': {
    en: '{{#intake}}{{intake}}\n{{/intake}}Due {{date}}. Call to book ahead.',
    es: '{{#intake}}{{intake}}\n{{/intake}}Para el {{date}}. Llame para reservar.',
  },
  'assistance.card.secondary.schedule': {
    en: '{{#intake}}{{intake}}\n{{/intake}}Due {{date}}',
    es: '{{#intake}}{{intake}}\n{{/intake}}Para el {{date}}',
  },
  'assistance.card.title': { en: '**Need a hand?**', es: '**¿Necesita ayuda?**' },
  'assistance.card.title.book': {
    en: '**Your next follow-up**',
    es: '**Su próximo seguimiento**',
    child: {
      en: '**{{dependent_member_name}}’s next follow-up**',
      es: '**El próximo seguimiento de {{dependent_member_name}}**',
    },
  },
  'assistance.card.title.schedule': {
    en: '**Time to book your follow-up**',
    es: '**Reserve su seguimiento**',
    child: {
      en: '**Time to book {{dependent_member_name}}’s follow-up**',
      es: '**Reserve el seguimiento de {{dependent_member_name}}**',
    },
  },
  'my.qorb-link.learn.more': {
    en: 'The portal of your in-person care team shows test results, letters and visits **at the clinic**. You log in to it with an account of its own.',
    es: 'El portal de su equipo presencial muestra resultados, cartas y consultas **en la clínica**. Se accede con una cuenta propia.',
  },
};
