import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { ChatTriageParams } from './chat-triage-view';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.ChatTriageScreen]: ChatTriageParams;
  }
}

const ChatTriage = lazyScreen(async () => (await import('./chat-triage-view')).ChatTriage);

export const triageScreens: ScreenRegistration[] = [{ name: Routes.ChatTriageScreen, component: ChatTriage }];
