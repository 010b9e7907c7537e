/*
 * Registers the route of the condition pager. Its module is imported only when the lazy screen
 * asks for it.
 */
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

const PTT_PTV = lazyScreen(async () => (await import('./ptt-ptv')).PTT_PTV);

export const pttScreens: ScreenRegistration[] = [{ name: Routes.PttPtv, component: PTT_PTV }];
