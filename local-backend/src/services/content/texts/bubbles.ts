import type { Texts } from './text';

/** What the chat's bubbles and the body map say by themselves. */
export const bubbleTexts: Texts = {
  'chat.knowledge_agent.divider.feedback': { en: 'Did this answer help?', es: '¿Le ayudó esta respuesta?' },
  'chat.knowledge_agent.divider.new_question': { en: 'New question', es: 'Nueva pregunta' },
  'chat.knowledge_agent.feedback.helpful': { en: 'It helped', es: 'Me ayudó' },
  'chat.knowledge_agent.feedback.not_helpful': { en: 'It didn’t help', es: 'No me ayudó' },
  'chat.primary_care_button.action': { en: 'Open', es: 'Abrir' },
  'chat.primary_care_button.title': {
    en: 'Follow this up with your primary care team',
    es: 'Dele seguimiento con su equipo de atención primaria',
  },
  'common.sending': { en: 'Sending…', es: 'Enviando…' },
  'intent.quick.links.label.override.lab.results': { en: 'Lab results', es: 'Resultados de laboratorio' },
  'intent.quick.links.label.override.weight.loss': { en: 'Weight loss', es: 'Bajar de peso' },
  'locationcontrol.entire.location_rash': { en: 'All over this side', es: 'En todo este lado' },
  'zelkmd.chat.photo_message.tap_to_view': { en: 'tap to view', es: 'toque para ver' },
  'zelkmd.portal.common.photo': { en: 'Photo', es: 'Foto' },
  'zelkmd.text-message.attachment': { en: 'Open the attachment', es: 'Abrir el archivo adjunto' },
};
