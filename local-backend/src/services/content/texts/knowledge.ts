import type { Texts } from './text';

/** What members must know before they ask the automated question chat. */
export const knowledgeTexts: Texts = {
  'disclaimerKnowledgeAgent.popup.subtitle_beta': 'It is new',
  'disclaimerKnowledgeAgent.popup.subtitle_noErrorFree': 'It can be wrong',
  'disclaimerKnowledgeAgent.popup.subtitle_notMedicalAdvice': 'It is no medical advice',
  'disclaimerKnowledgeAgent.popup.subtitle_privacy': 'Your privacy',
  'disclaimerKnowledgeAgent.popup.title': 'Before you ask',
  'knowledge.chat.book.a.visit.button': { en: 'Book', es: 'Reservar' },
  'knowledge.chat.book.a.visit.main.text': { en: 'Book a visit with a provider', es: 'Reserve una consulta' },
};

export const knowledgeLongTexts: Texts = {
  'disclaimerKnowledgeAgent.popup.text_beta': 'We are still improving the answers. Tell us when one does not help.',
  'disclaimerKnowledgeAgent.popup.text_noErrorFree':
    'Answers are written by a computer. Check anything important with a clinician.',
  'disclaimerKnowledgeAgent.popup.text_notMedicalAdvice':
    'It does not replace a clinician who knows you. In an emergency, call **911**.',
  'disclaimerKnowledgeAgent.popup.text_privacy': 'Please leave out names, addresses and numbers that identify you.',
};
