/*
 * Holds the English and Spanish wording shown before and around the question chat, as two plain
 * tables looked up by key. knowledgeTexts has the short headings and the booking prompt,
 * knowledgeLongTexts the paragraphs. Nothing is computed here, so the key strings are the
 * contract.
 */
import type { Texts } from './text';

/** What members must know before they ask the automated question chat. */
export const knowledgeTexts: Texts = {
  'disclaimerKnowledgeAgent.popup.subtitle_beta': { en: 'It is new', es: 'Es nuevo' },
  'disclaimerKnowledgeAgent.popup.subtitle_noErrorFree': { en: 'It can be wrong', es: 'Puede equivocarse' },
  'disclaimerKnowledgeAgent.popup.subtitle_notMedicalAdvice': {
    en: 'It is no medical advice',
    es: 'No es consejo médico',
  },
  'disclaimerKnowledgeAgent.popup.subtitle_privacy': { en: 'Your privacy', es: 'Su privacidad' },
  'disclaimerKnowledgeAgent.popup.title': { en: 'Before you ask', es: 'Antes de preguntar' },
  'knowledge.chat.book.a.visit.button': { en: 'Book', es: 'Reservar' },
  'knowledge.chat.book.a.visit.main.text': { en: 'Book a visit with a provider', es: 'Reserve una consulta' },
};

/**
 * Pairs with the headings above by the end of the key: text_beta explains subtitle_beta, and
 * likewise for noErrorFree, notMedicalAdvice and privacy. A new warning therefore needs an entry
 * in both tables. The double asterisks around 911 are emphasis marks and must stay paired in both
 * languages.
 */
export const knowledgeLongTexts: Texts = {
  'disclaimerKnowledgeAgent.popup.text_beta': {
    en: 'We are still improving the answers. Tell us when one does not help.',
    es: 'Seguimos mejorando las respuestas. Díganos cuando una no le ayude.',
  },
  'disclaimerKnowledgeAgent.popup.text_noErrorFree': {
    en: 'Answers are written by a computer. Check anything important with a clinician.',
    es: 'Las respuestas las escribe una computadora. Consulte todo lo importante con un profesional de salud.',
  },
  'disclaimerKnowledgeAgent.popup.text_notMedicalAdvice': {
    en: 'It does not replace a clinician who knows you. In an emergency, call **911**.',
    es: 'No sustituye a un profesional que le conozca. En una emergencia, llame al **911**.',
  },
  'disclaimerKnowledgeAgent.popup.text_privacy': {
    en: 'Please leave out names, addresses and numbers that identify you.',
    es: 'No incluya nombres, direcciones ni números que le identifiquen.',
  },
};
