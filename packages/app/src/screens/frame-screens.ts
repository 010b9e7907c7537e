import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { Loader } from '../loader/loader';
import { LoaderScreen } from '../loader/loader-screen';
import { MainScreenTabsMenu } from './main-tabs/main-screen-tabs-menu';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.Loader]: { loader?: Loader };
    [Routes.Syncer]: { loader: Loader };
  }
}

/** What stands around the features: the loader before them, and the tabs that hold them. */
export const frameScreens: ScreenRegistration[] = [
  { name: Routes.Loader, component: LoaderScreen },
  { name: Routes.Syncer, component: LoaderScreen },
  { name: Routes.MainScreenTabsMenu, component: MainScreenTabsMenu },
];
