import type { Texts } from './text';

/** Connecting an account with the health plan Pellor. */
export const healthPlanTexts: Texts = {
  'chat.error_text_message': { en: 'That did not work. Please try again.', es: 'No funcionó. Inténtelo de nuevo.' },
  'pellor.login.on_conflict_button': 'Log out',
  'pellor.login.title': 'Connect to Pellor',
  'pellor.onboarding.enter_again': 'Connect again',
  'pellor.onboarding.secure_again': 'To keep your information safe, please confirm who you are.',
  'pellor.onboarding.tos.headertitle': 'Terms',
  'pellor.onboarding.tos.title': 'Your plan and your care, together',
};

export const healthPlanLongTexts: Texts = {
  'pellor.login.on_conflict_text':
    'This Pellor membership is connected to another account. Log out to use that account, or try again with another membership.',
  'pellor.onboarding.tos.agree': 'I have read the terms and **agree** to them.',
  'pellor.onboarding.tos.body_1':
    'When you connect your plan, Pellor tells us that you are covered, so that you can see a clinician at no extra cost.',
  'pellor.onboarding.tos.body_2':
    'We never share what you tell a clinician with your plan, unless the law demands it or you ask us to.',
  'pellor.onboarding.you_back.anonymous': 'Welcome back! It is good to see you again.',
};
