import { act } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import type { Destination } from '#/navigation/src/route-params';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { Routes } from '#/services/src/routes';
import { popupScreens } from '#/zelkui/src/popup-screens';
import { Themed } from '#/zelkui/src/test/themed';
import { commonScreens } from '../common-screens';

const Home = () => null;
const screens = {
  [Routes.Welcome]: { component: Home },
  ...Object.fromEntries([...commonScreens, ...popupScreens].map(({ name, ...rest }) => [name, rest])),
};

/** The app with nothing but a first screen and the shared ones. */
export const renderHome = () => renderApp(screens, Themed);

/** Opens one of the shared screens over the first one. */
export async function openScreen(...[route, params]: Destination) {
  const app = await renderHome();
  await act(async () => NavService.navigate(route, params));
  return app;
}

/** What lies over the first screen. */
export const openedScreens = () => openScreens()?.slice(1);
