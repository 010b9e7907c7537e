import { NavService } from '#/navigation/src/nav-service';
import { type ContextType, contextTypes } from '#/services/src/enumerations/context-types';
import { Routes } from '#/services/src/routes';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import type { NewCase } from '#/wire/src/chat';
import { getState } from '../../store/store-holder';
import { isIsraeliUser } from '../../store/user/user-selectors';
import { activateAppLoginLockIfConfigured } from '../idle/login-lock';

export interface WelcomeChat {
  initChatData: NewCase;
  analyticsScreenName?: string;
  loginFlow?: true;
  /** The visitor leaves through the chat's own exit. */
  onCancel?: () => void;
}

/** Opens the conversation that takes somebody in. The server asks the questions. */
export function startWelcomeChat(chat: WelcomeChat): void {
  activateAppLoginLockIfConfigured();
  // Whoever logs in during a conversation would go on with the answers of the visitor before them.
  NavService.resetFrom([Routes.WelcomeChat]);
  NavService.navigate(Routes.WelcomeChat, chat);
}

/** What analytics call the conversation. */
export function configureWelcomeChatContext(chat?: Partial<WelcomeChat>): ContextType {
  if (!isIsraeliUser(getState())) return contextTypes.ONBOARDING;
  return chat?.loginFlow ? contextTypes.PELLOR_LOGIN : contextTypes.PELLOR_ONBOARDING;
}

/** A login by answering questions, for users in Israel. */
export function navigateToLoginConversation(): void {
  startWelcomeChat({ initChatData: { type: 'login', subject: 'onboarding' }, loginFlow: true });
}

/** For a user in Israel whom the service already knows. */
export function navigateToOldILUserConversation(): void {
  startWelcomeChat({ initChatData: { type: 'onboarding_existing', subject: 'onboarding' } });
}

/** What the service still asks of a user in Israel after their login. */
export function navigateToILPostSigninOnboarding(): void {
  startWelcomeChat({
    initChatData: { type: 'il_signin', subject: 'onboarding' },
    analyticsScreenName: ScreenViewTargets.LOGIN_CHAT,
  });
}
