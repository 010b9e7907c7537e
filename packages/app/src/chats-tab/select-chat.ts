import { getStartHealthDialogOnPress } from '#/common-components/src/health-chat/get-start-health-dialog-on-press';
import { navigateToHealthChat } from '#/common-components/src/health-chat/navigate-to-health-chat';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { PRIMARY_CARE_DUMMY_CHAT_ID } from '../store/chats/chats-selectors';

export interface ChatSelection {
  type?: string;
  chatId: string;
  visitId?: string;
  /** The subject of the case. */
  condition?: string;
  unreadCount?: number;
}

const CONTEXT = 'my_care_tab';

/** Opens a chat that was chosen in the older chats tab, whatever its type. */
export function onSelectChat({ type = '', chatId, visitId, condition, unreadCount }: ChatSelection): void {
  const isPlaceholder = chatId === PRIMARY_CARE_DUMMY_CHAT_ID;
  if (isPlaceholder || type === 'primary_care') {
    void analytics().trackButtonPress(ButtonPressTargets.PC_CHAT_MAIN_BUTTON, { context: CONTEXT });
  }
  if (isPlaceholder) {
    navigateToHealthChat({ initChatData: { type: 'primary_care', subject: 'primary_care', source: 'app' } });
  } else {
    trackSelectChat(chatId, type, CONTEXT);
    navigateToHealthChat({ chatId, visitId, subject: condition, unreadCount, chatType: type, onCancel: backToChats });
  }
}

/** Opens the symptom search, which leaves out what the member's plan doesn't offer. */
export function startNewChat(options?: { payerAlias?: string; hasUCOnlyFlag?: boolean }): void {
  getStartHealthDialogOnPress({ target: ButtonPressTargets.URGENT_CARE, payload: { context: CONTEXT } }, options);
}

export function trackSelectChat(chatId: string | undefined, type: string | undefined, context: string): void {
  void analytics().trackButtonPress(ButtonPressTargets.SELECT_CHAT, {
    case_id: chatId,
    chatId,
    context,
    extraParameterName: 'selected_chat',
    extraParameterValue: type === 'intake' ? 'visit' : type,
  });
}

export function backToChats(): void {
  NavService.navigate(Routes.ChatsTab);
}

const analytics = () => Container.getInstance(Ids.Analytics);
