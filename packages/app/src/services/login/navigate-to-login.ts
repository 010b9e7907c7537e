import { getState } from '../../store/store-holder';
import { isIsraeliUser, isReady } from '../../store/user/user-selectors';
import { navigateToLoginConversation } from '../onboarding/welcome-chat';
import { navigateToPhonePrompt } from './prompt-navigators';

/** Starts a login inside the app, without the web page. A member or guest who uses the app already stays until it has succeeded. */
export function navigateToLogin(): void {
  if (isReady(getState())) navigateToPhonePrompt({ mode: 'signin' });
  else if (isIsraeliUser(getState())) navigateToLoginConversation();
  else navigateToPhonePrompt({ mode: 'signin', secondary: 'guest' });
}
