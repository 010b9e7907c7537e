import type { HomeButton } from '#/wire/src/home';

const TILE = { width: '50%' };

/** The care options of the main edition's home tab. Tiles come in pairs. */
export const homeButtons: HomeButton[] = [
  {
    type: 'urgent_care',
    content: { title: 'Get treatment now', subtitle: 'Talk to a clinician today' },
  },
  {
    type: 'common_care',
    content: { title: 'Common care', subtitle: 'Colds, back pain and more' },
  },
  {
    type: 'ongoing_care',
    intent: 'chronic_condition',
    content: { title: 'Manage a condition', subtitle: 'Readings, refills, and who does the rest' },
  },
  { type: 'mental_health', styles: TILE, content: { title: 'Mental health' } },
  { type: 'add_children', styles: TILE, content: { title: 'Care for your child' } },
  { type: 'annual_checkup', styles: TILE, content: { title: 'Annual check-up' } },
  { type: 'ask_question', styles: TILE, content: { title: 'Ask a clinician' } },
  { type: 'covid', styles: TILE, content: { title: 'COVID-19 check' } },
  {
    type: 'annual_wellness_visit',
    intent: 'get_wellness',
    styles: TILE,
    content: { title: 'Wellness visit' },
  },
  {
    type: 'get_prescription',
    content: { title: 'Get a prescription', subtitle: 'A new one, or a renewal' },
  },
  {
    type: 'intake',
    content: { title: 'Start a visit', subtitle: 'A few questions come first' },
  },
  {
    type: 'chat_triage',
    content: { title: 'More ways to get care', subtitle: 'We help you choose' },
  },
];
