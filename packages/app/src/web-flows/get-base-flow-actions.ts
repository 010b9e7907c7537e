import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { WebFlowAction, WebFlowGetterOptions } from '#/services/src/contracts/web-flows-registry';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { openMembershipLandingPage } from '#/utils/src/links/open-membership-landing-page';
import { navigateToChatById } from './navigate-to-chat-by-id';

/** What a flow's page may ask of the app. */
export function getBaseFlowActions(name: string, options: WebFlowGetterOptions): Record<string, WebFlowAction> {
  return {
    navigateToHealthChat: {
      callback: (payload) => navigateToChatById(chatIdIn(payload)),
      isTerminating: true,
    },
    back: leavingFor(() => NavService.back()),
    assessmentDone: leavingFor(() => NavService.back()),
    home: leavingFor(() => NavService.navigate(Routes.HomeTab)),
    chats: leavingFor(() => NavService.navigate(Routes.ChatsTab)),
    navigateToCommonCare: leavingFor(() => {
      NavService.navigate(Routes.HomeTab);
      NavService.navigate(Routes.CommonCare);
    }),
    navigateToMembership: leavingFor(() => {
      NavService.navigate(Routes.HomeTab);
      openMembershipLandingPage();
    }),
    reload: { callback: () => Container.getInstance(Ids.WebFlowsRegistry).triggerFlow(name, true, options) },
  };
}

/** What the page sent along is the flow's outcome. */
function leavingFor(leave: () => void): WebFlowAction {
  return {
    callback(payload) {
      leave();
      return payload;
    },
    isTerminating: true,
  };
}

function chatIdIn(payload: unknown): string | undefined {
  const isRecord = typeof payload === 'object' && payload !== null && 'chatId' in payload;
  return isRecord && typeof payload.chatId === 'string' ? payload.chatId : undefined;
}
