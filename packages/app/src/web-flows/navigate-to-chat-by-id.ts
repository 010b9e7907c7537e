import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';

export function navigateToChatById(chatId: string | undefined): void {
  if (chatId) NavService.navigate(Routes.AppChat, { chatId });
}
