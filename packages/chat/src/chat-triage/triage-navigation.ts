import { ChatHeaderTabStatus, type ChatProps } from '#/common-components/src/health-chat/chat-route-params';
import { NEW_PRIMARY_CARE_CHAT } from '#/common-components/src/health-chat/get-init-chat-data';
import { navigateToHealthChat } from '#/common-components/src/health-chat/navigate-to-health-chat';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { HomeTriage } from '#/wire/src/home';

export type TriageCase = HomeTriage['cases'][number];

export function navigateToExistingCase(chat: TriageCase, chatProps: ChatProps | undefined): void {
  const { id: chatId, subject, current_visit, unread_messages: unreadCount } = chat;
  navigateToHealthChat({ chatId, visitId: current_visit?.id, subject, unreadCount, ...chatProps });
}

/** Without an id a new primary-care chat is started. */
export function navigateToPrimaryCareChat(chatProps: ChatProps | undefined, chatId: string | undefined): void {
  const chat = chatId ? { chatId } : { initChatData: { ...NEW_PRIMARY_CARE_CHAT } };
  navigateToHealthChat({ ...chat, ...chatProps, userId: Container.getInstance(Ids.UserProvider).userId });
}

export function navigateToCarePlanTab(chatId: string, chatProps: ChatProps | undefined): void {
  const { userId } = Container.getInstance(Ids.UserProvider);
  navigateToHealthChat({ userId, chatId, defaultTab: ChatHeaderTabStatus.CARE_PLAN, ...chatProps });
}
