import { BACKEND, HELP_CENTER } from '../backend-address';
import type { Texts } from './text';

/** Help, feedback and sharing the app. */
export const supportTexts: Texts = {
  'chat.header.help.contact_support': { en: 'Contact support', es: 'Contactar a soporte' },
  'chat.header.help.faq': { en: 'Questions and answers', es: 'Preguntas y respuestas' },
  'common.account.login': { en: 'Log in', es: 'Iniciar sesión' },
  'common.feedback.email_subject': { en: 'Feedback on the app', es: 'Comentarios sobre la aplicación' },
  'common.side_menu.faq': { en: 'Questions and answers', es: 'Preguntas y respuestas' },
  'common.support.need_help': { en: 'Need help?', es: '¿Necesita ayuda?' },
  'menu.need_help.contact_support': { en: 'Contact support', es: 'Contactar a soporte' },
  'profile.support.contact.support.url': `${BACKEND}/pages/help/contact`,
  'profile.support.contact.support.url.staging': `${BACKEND}/pages/help/contact`,
  'profile.support.faq.url': `${HELP_CENTER}/pages/help/faq`,
  'settings.delete_account.url': {
    en: `${BACKEND}/pages/help/delete-account`,
    es: `${BACKEND}/pages/help/delete-account?lang=es`,
  },
  'sharezelk.subject': {
    en: 'An app that helps with health questions',
    es: 'Una aplicación que ayuda con preguntas de salud',
  },
  'sharezelk.title': { en: 'Share the app', es: 'Compartir la aplicación' },
  'sharezelk.url': `${BACKEND}/pages/site`,
};

export const supportLongTexts: Texts = {
  'contact.care.team.footer.text.link': {
    en: `Questions about your care? [Contact support](${BACKEND}/pages/help/contact)`,
    es: `¿Preguntas sobre su atención? [Contacte a soporte](${BACKEND}/pages/help/contact)`,
  },
  'sharezelk.emailBody': {
    en: `I use this app to find out what my symptoms may mean and to talk to a clinician. Have a look:`,
    es: 'Uso esta aplicación para saber qué pueden significar mis síntomas y para hablar con un profesional de salud. Échele un vistazo:',
  },
};
