import { getState } from '../../store/store-holder';
import { isIsraeliUser, isReady } from '../../store/user/user-selectors';
import { navigateToLoginConversation } from '../onboarding/welcome-chat';
import { navigateToEmailPasswordPrompt, navigateToEmailPrompt, navigateToPhonePrompt } from './prompt-navigators';

/** How an account was created on the web, and so how its owner logs in. */
export const WEB_ACCOUNT_LOGIN_TYPE = { EMAIL: 'email', PHONE: 'phone', PASSWORD: 'password' } as const;
export type WebAccountLoginType = (typeof WEB_ACCOUNT_LOGIN_TYPE)[keyof typeof WEB_ACCOUNT_LOGIN_TYPE];

const signin = { mode: 'signin', secondary: 'guest' } as const;

/** Starts a login inside the app, without the web page. A member or guest who uses the app already stays until it has succeeded. */
export function navigateToLogin(): void {
  if (isReady(getState())) navigateToPhonePrompt({ mode: 'signin' });
  else if (isIsraeliUser(getState())) navigateToLoginConversation();
  else navigateToPhonePrompt(signin);
}

export const loginWithZelk = () => navigateToLogin();

/** Nothing happens for an account of any other kind. */
export function navigateToLoginForWebAccount(type: WebAccountLoginType): void {
  if (type === WEB_ACCOUNT_LOGIN_TYPE.EMAIL) navigateToEmailPrompt({ ...signin, hidePhoneNav: true });
  if (type === WEB_ACCOUNT_LOGIN_TYPE.PHONE) navigateToPhonePrompt(signin);
  if (type === WEB_ACCOUNT_LOGIN_TYPE.PASSWORD) navigateToEmailPasswordPrompt(signin);
}
