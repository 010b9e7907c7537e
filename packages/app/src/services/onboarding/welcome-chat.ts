import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import type { NewCase } from '#/wire/src/chat';
import { activateAppLoginLockIfConfigured } from '../idle/login-lock';

interface WelcomeChat {
  initChatData: NewCase;
  analyticsScreenName?: string;
  loginFlow?: true;
  /** The visitor leaves through the chat's own exit. */
  onCancel?: () => void;
}

/** Opens the conversation that takes somebody in. The server asks the questions. */
export function startWelcomeChat(chat: WelcomeChat): void {
  activateAppLoginLockIfConfigured();
  NavService.navigate(Routes.WelcomeChat, chat);
}

/** A login by answering questions, for users in Israel. */
export function navigateToLoginConversation(): void {
  startWelcomeChat({ initChatData: { type: 'login', subject: 'onboarding' }, loginFlow: true });
}
