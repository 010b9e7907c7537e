import type { ChatRouteParams } from '#/common-components/src/health-chat/chat-route-params';
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import { configureWelcomeChatContext, type WelcomeChat } from '../services/onboarding/welcome-chat';
import type { PromoTosParams } from './plugins/zelkmd-promo-tos';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.WelcomeChat]: WelcomeChat;
    [Routes.PreHealthChat]: ChatRouteParams;
    [Routes.MemberOnboardingChat]: ChatRouteParams;
    [Routes.UrgentCareChat]: ChatRouteParams;
    [Routes.AskAQuestionChat]: ChatRouteParams;
    [Routes.ZelkMdPromoTos]: PromoTosParams;
    [Routes.KnowledgeAgentChat]: undefined;
  }
}

const component = lazyScreen(async () => (await import('./app-chat-screen')).AppChatScreen);
const KnowledgeAgent = lazyScreen(
  async () => (await import('#/chat/src/knowledge-agent/knowledge-agent')).KnowledgeAgent,
);

export const chatScreens: ScreenRegistration[] = [
  { name: Routes.AppChat, component },
  { name: Routes.WelcomeChat, component, metadata: { context: configureWelcomeChatContext } },
  { name: Routes.PreHealthChat, component },
  { name: Routes.MemberOnboardingChat, component },
  { name: Routes.UrgentCareChat, component },
  { name: Routes.AskAQuestionChat, component },
  {
    name: Routes.ZelkMdPromoTos,
    component: lazyScreen(async () => (await import('./plugins/zelkmd-promo-tos')).ZelkMdPromoTos),
  },
  { name: Routes.KnowledgeAgentChat, component: KnowledgeAgent },
];
