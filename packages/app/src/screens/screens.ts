import { commonScreens } from '#/common-components/src/common-screens';
import { Routes } from '#/services/src/routes';
import { LoaderScreen } from '../loader/loader-screen';
import type { AppScreen } from './app-screen';
import { kitPopups } from './kit-popups';
import { loginScreens } from './login-screens';
import { MainScreenTabsMenu } from './main-tabs/main-screen-tabs-menu';

/** The screens of the root stack; what is not here can't be opened. */
export const screens: AppScreen[] = [
  { name: Routes.Loader, component: LoaderScreen },
  { name: Routes.Syncer, component: LoaderScreen },
  ...kitPopups,
  ...commonScreens,
  ...loginScreens,
  { name: Routes.MainScreenTabsMenu, component: MainScreenTabsMenu },
];
