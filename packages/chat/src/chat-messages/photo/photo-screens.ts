import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { FullScreenImageParams } from './full-screen-image';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.FullScreenImage]: FullScreenImageParams;
  }
}

const FullScreenImage = lazyScreen(async () => (await import('./full-screen-image')).FullScreenImage);

export const photoScreens: ScreenRegistration[] = [{ name: Routes.FullScreenImage, component: FullScreenImage }];
