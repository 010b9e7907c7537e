import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import type { ChatRouteParams } from './chat-route-params';
import { navigateToHealthChat } from './navigate-to-health-chat';

/** Opens the behavioural-health chat, or a new one where the member has none. Backing out leads to the chats tab. */
export function visitMentalHealth(params: ChatRouteParams): void {
  const chat: ChatRouteParams = params.chatId
    ? params
    : { initChatData: { type: 'post_anamnestic', subject: 'behavioral_health', source: 'app' } };
  navigateToHealthChat({ ...chat, onCancel: () => NavService.navigate(Routes.ChatsTab) });
}
