import { getState } from '../../store/store-holder';
import { isIsraeliUser } from '../../store/user/user-selectors';
import { navigateToLoginConversation } from '../onboarding/welcome-chat';
import { navigateToPhonePrompt } from './prompt-navigators';

/** Starts a login inside the app, without the web page. */
export function navigateToLogin(): void {
  if (isIsraeliUser(getState())) navigateToLoginConversation();
  else navigateToPhonePrompt({ mode: 'signin', secondary: 'guest' });
}
