/*
 * Provides the English and Spanish wording for connecting a Pellor plan, from the login and terms
 * to the greeting on return. Short labels and longer passages sit in two objects that share key
 * prefixes, so one screen can draw on both. For a login conflict the button label comes from the
 * first object and its explanation from the second.
 */
import type { Texts } from './text';

/** Connecting an account with the health plan Pellor. */
export const healthPlanTexts: Texts = {
  'chat.error_text_message': { en: 'That did not work. Please try again.', es: 'No funcionó. Inténtelo de nuevo.' },
  'pellor.login.on_conflict_button': { en: 'Log out', es: 'Cerrar sesión' },
  'pellor.login.title': { en: 'Connect to Pellor', es: 'Conectar con Pellor' },
  'pellor.onboarding.enter_again': { en: 'Connect again', es: 'Conectar de nuevo' },
  'pellor.onboarding.secure_again': {
    en: 'To keep your information safe, please confirm who you are.',
    es: 'Para proteger su información, confirme quién es.',
  },
  'pellor.onboarding.tos.headertitle': { en: 'Terms', es: 'Términos' },
  'pellor.onboarding.tos.title': { en: 'Your plan and your care, together', es: 'Su plan y su atención, juntos' },
};

/**
 * The conflict text tells the member to log out, so it has to stay in step with the label
 * 'pellor.login.on_conflict_button' above, in both languages. The agreement line marks one word in
 * bold with Markdown asterisks. The two body entries state what the plan learns and what is kept
 * from it, so a change of wording there changes a promise to the member.
 */
export const healthPlanLongTexts: Texts = {
  'pellor.login.on_conflict_text': {
    en: 'This Pellor membership is connected to another account. Log out to use that account, or try again with another membership.',
    es: 'Esta membresía de Pellor está conectada a otra cuenta. Cierre sesión para usar esa cuenta o inténtelo de nuevo con otra membresía.',
  },
  'pellor.onboarding.tos.agree': {
    en: 'I have read the terms and **agree** to them.',
    es: 'He leído los términos y los **acepto**.',
  },
  'pellor.onboarding.tos.body_1': {
    en: 'When you connect your plan, Pellor tells us that you are covered, so that you can see a clinician at no extra cost.',
    es: 'Cuando conecta su plan, Pellor nos confirma que tiene cobertura, para que pueda consultar a un médico sin costo adicional.',
  },
  'pellor.onboarding.tos.body_2': {
    en: 'We never share what you tell a clinician with your plan, unless the law demands it or you ask us to.',
    es: 'Nunca compartimos con su plan lo que le cuenta a un médico, salvo que la ley lo exija o usted nos lo pida.',
  },
  'pellor.onboarding.you_back.anonymous': {
    en: 'Welcome back! It is good to see you again.',
    es: '¡Hola de nuevo! Nos alegra verle otra vez.',
  },
};
