import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.SupportMenu]: { showLoginOption?: boolean; isDuringOnboarding?: boolean };
    [Routes.SupportMenuInChat]: undefined;
  }
}

const SupportMenu = lazyScreen(async () => (await import('./support-menus')).SupportMenu);
const SupportMenuInChat = lazyScreen(async () => (await import('./support-menus')).SupportMenuInChat);

export const supportScreens: ScreenRegistration[] = [
  { name: Routes.SupportMenu, component: SupportMenu },
  { name: Routes.SupportMenuInChat, component: SupportMenuInChat },
];
