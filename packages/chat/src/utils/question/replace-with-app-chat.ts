import type { ChatRouteParams } from '#/common-components/src/health-chat/chat-route-params';
import { isRouteOpen, replaceOwnRoute } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { schedule } from '#/utils/src/async/schedule';

/** Puts a chat in the place of the screen with this key. False inside a wizard, which a chat can't be part of. */
export function replaceWithAppChat(screenKey: string, params: ChatRouteParams): boolean {
  if (!NavService.getCurrentRootStackName()) return false;
  if (isRouteOpen(screenKey)) replaceOwnRoute(screenKey, Routes.AppChat, params);
  else NavService.replaceCurrent(Routes.AppChat, params);
  return true;
}

/** In the place of the present chat where that can be, and else on top of it. The search that chose it closes first. */
export function openNewChat(from: { screenKey: string; chatId: string | undefined }, params: ChatRouteParams): void {
  schedule(() => {
    if (replaceWithAppChat(from.screenKey, params)) return;
    NavService.navigate(Routes.AppChat, params, `${from.chatId}-new-chat`);
  });
}
