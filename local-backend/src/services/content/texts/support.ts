import { BACKEND, HELP_CENTER } from '../backend-address';
import type { Texts } from './text';

/** Help, feedback and sharing the app. */
export const supportTexts: Texts = {
  'chat.header.help.contact_support': 'Contact support',
  'chat.header.help.faq': 'Questions and answers',
  'common.account.login': { en: 'Log in', es: 'Iniciar sesión' },
  'common.feedback.email_subject': 'Feedback on the app',
  'common.side_menu.faq': 'Questions and answers',
  'common.support.need_help': { en: 'Need help?', es: '¿Necesita ayuda?' },
  'menu.need_help.contact_support': 'Contact support',
  'profile.support.contact.support.url': `${BACKEND}/pages/help/contact`,
  'profile.support.contact.support.url.staging': `${BACKEND}/pages/help/contact`,
  'profile.support.faq.url': `${HELP_CENTER}/pages/help/faq`,
  'settings.delete_account.url': `${BACKEND}/pages/help/delete-account`,
  'sharezelk.subject': 'An app that helps with health questions',
  'sharezelk.title': 'Share the app',
  'sharezelk.url': `${BACKEND}/pages/site`,
};

export const supportLongTexts: Texts = {
  'contact.care.team.footer.text.link': `Questions about your care? [Message your care team](${BACKEND}/pages/help/contact)`,
  'sharezelk.emailBody': `I use this app to find out what my symptoms may mean and to talk to a clinician. Have a look:`,
};
