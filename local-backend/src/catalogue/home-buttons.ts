import type { HomeButton } from '#/wire/src/home';

type Words = [title: string, subtitle?: string];

const TILE = { width: '50%' };

/** Tiles come in pairs. */
const OPTIONS: Array<Omit<HomeButton, 'content'> & { en: Words; es: Words }> = [
  {
    type: 'urgent_care',
    en: ['Get treatment now', 'Talk to a clinician today'],
    es: ['Reciba atención ahora', 'Hable hoy con un profesional'],
  },
  {
    type: 'common_care',
    en: ['Common care', 'Colds, back pain and more'],
    es: ['Atención habitual', 'Resfriados, dolor de espalda y más'],
  },
  {
    type: 'ongoing_care',
    intent: 'chronic_condition',
    en: ['Manage a condition', 'With a clinician who knows you'],
    es: ['Controle una afección', 'Con un profesional que le conoce'],
  },
  { type: 'mental_health', styles: TILE, en: ['Mental health'], es: ['Salud mental'] },
  { type: 'add_children', styles: TILE, en: ['Care for your child'], es: ['Atención infantil'] },
  { type: 'annual_checkup', styles: TILE, en: ['Annual check-up'], es: ['Chequeo anual'] },
  { type: 'ask_question', styles: TILE, en: ['Ask a clinician'], es: ['Haga una pregunta'] },
  { type: 'covid', styles: TILE, en: ['COVID-19 check'], es: ['Riesgo de COVID'] },
  {
    type: 'annual_wellness_visit',
    intent: 'get_wellness',
    styles: TILE,
    en: ['Wellness visit'],
    es: ['Visita de bienestar'],
  },
  {
    type: 'get_prescription',
    en: ['Get a prescription', 'A new one, or a renewal'],
    es: ['Obtenga una receta', 'Nueva o renovada'],
  },
  {
    type: 'intake',
    en: ['Start a visit', 'A few questions come first'],
    es: ['Inicie una consulta', 'Primero, unas preguntas'],
  },
  {
    type: 'chat_triage',
    en: ['More ways to get care', 'We help you choose'],
    es: ['Más formas de atención', 'Le ayudamos a elegir'],
  },
];

/** The care options of the main edition's home tab, in the member's language. */
export function homeButtons(locale = ''): HomeButton[] {
  return OPTIONS.map(({ en, es, ...button }) => {
    const [title, subtitle] = locale.startsWith('es') ? es : en;
    return { ...button, content: { title, subtitle } };
  });
}
