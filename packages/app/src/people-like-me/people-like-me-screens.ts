import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { DrawerParams } from '#/zelkui/src/decorators/with-drawer';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { AnsweredMessage } from './aggregate-symptoms';

export interface PeopleLikeMeParams {
  plm: number;
  messages?: AnsweredMessage[];
  /** "anamnestic" takes the wording of a chat, any other that of the home page. */
  context?: string;
}

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.PLM]: DrawerParams & PeopleLikeMeParams;
  }
}

const PLMExtended = lazyScreen(async () => (await import('./plm-extended')).PLMExtended);

export const peopleLikeMeScreens: ScreenRegistration[] = [
  { name: Routes.PLM, component: PLMExtended, metadata: { isTransparentModal: true } },
];
