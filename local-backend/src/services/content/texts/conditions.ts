/*
 * Supplies the English and Spanish wording for condition pages: chart descriptions, a disclaimer
 * and paging labels. A lookup key leads to a pair of texts with matching placeholders. Marks such
 * as {{low}} stay in the strings as written, since only ${...} is filled in here, so whoever shows
 * a text has to put the values in. With 4 and 10, the normal range would read "Normal is 4 to 10."
 */
import { BACKEND } from '../backend-address';
import type { Texts } from './text';

/**
 * Built once when the module loads and shared by both languages of the disclaimer, so they lead to
 * the same page. The disclaimer wraps it in a Markdown link, so it needs a display that
 * understands Markdown.
 */
const NOT_A_DIAGNOSIS = `${BACKEND}/pages/help/not-a-diagnosis`;

/** The frame of the condition pages, and what a screen reader says of their charts. The pages bring their own texts. */
export const conditionTexts: Texts = {
  'ptt.chart.above': {
    en: 'With this condition it is usually higher.',
    es: 'Con esta afección suele ser más alto.',
  },
  'ptt.chart.below': { en: 'With this condition it is usually lower.', es: 'Con esta afección suele ser más bajo.' },
  'ptt.chart.medications': { en: 'Medications taken: {{list}}', es: 'Medicamentos tomados: {{list}}' },
  'ptt.chart.normal': { en: 'Normal is {{low}} to {{high}}.', es: 'Lo normal es de {{low}} a {{high}}.' },
  'ptt.chart.normal_from': { en: 'Normal is {{low}} or more.', es: 'Lo normal es {{low}} o más.' },
  'ptt.chart.normal_up_to': { en: 'Normal is up to {{high}}.', es: 'Lo normal es hasta {{high}}.' },
  'ptt.chart.recovery': { en: 'Usual time to recover: {{from}}', es: 'Recuperación habitual: {{from}}' },
  'ptt.chart.recovery_range': {
    en: 'Usual time to recover: {{from}} to {{to}}',
    es: 'Recuperación habitual: de {{from}} a {{to}}',
  },
  'ptt.chart.result': { en: 'Test result: {{result}}.', es: 'Resultado de la prueba: {{result}}.' },
  'ptt.conditions.disclaimer.link': {
    en: `This is general information, not medical advice. [Learn more](${NOT_A_DIAGNOSIS})`,
    es: `Esto es información general, no un consejo médico. [Más información](${NOT_A_DIAGNOSIS})`,
  },
  'ptt.next_condition': { en: 'Next condition', es: 'Siguiente afección' },
  'ptt.next_page': { en: 'Next', es: 'Siguiente' },
  'ptt.page': { en: 'Page {{page}} of {{pages}}', es: 'Página {{page}} de {{pages}}' },
};
