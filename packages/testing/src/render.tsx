import '#/app/src/registrations/registrations';
import '#/app/src/web-flows/web-flows';
import './app';

import { act, cleanup, configure, fireEvent, render, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { DrelmApp } from '#/app/src/app/drelm-app';
import { GestureRoot } from '#/app/src/app/gesture-root';
import { VideoCallProvider } from '#/app/src/app/video-call-provider';
import { runInitialisers } from '#/app/src/initialisers/run-initialisers';
import { RootRouter } from '#/app/src/routers/root-router';
import { store, workerMiddleware } from '#/app/src/store/store';
import { NavService } from '#/navigation/src/nav-service';
import { NavigationContainer } from '#/navigation/src/navigation-container';
import { RootNavigator } from '#/navigation/src/root-navigator';
import type { RouteName } from '#/navigation/src/route-params';
import { openScreens } from '#/navigation/src/test/render-app';
import { Routes } from '#/services/src/routes';
import { DrelmThemeProvider } from '#/theme/src/drelm-theme-provider';
import { FlowManagerProvider } from '#/utils/src/flow-manager/flow-manager-provider';
import { closeScreensBy } from './app';
import { adoptFakes } from './reset-platform';
import { settle, settleInside } from './settle';

/** The route at the bottom of the stack when a test draws a single screen. */
export const TEST_ROUTE = 'Test';

const PHONE = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

let router: RootRouter | undefined;

/** Draws any component as a screen of the real root stack, from which all of the app's screens can be opened. */
export async function renderScreen(element: ReactElement | null): Promise<void> {
  startRouter();
  runInitialisers();
  NavService.registerScreen(TEST_ROUTE, () => element);
  render(
    <GestureRoot>
      <DrelmThemeProvider>
        <Provider store={store}>
          <SafeAreaProvider initialMetrics={PHONE}>
            <NavigationContainer>
              <FlowManagerProvider>
                <VideoCallProvider>
                  <RootNavigator initialRouteName={TEST_ROUTE} />
                </VideoCallProvider>
              </FlowManagerProvider>
            </NavigationContainer>
          </SafeAreaProvider>
        </Provider>
      </DrelmThemeProvider>
    </GestureRoot>,
  );
  await settle();
}

/** Opens one of the app's routes above an empty screen. */
export async function renderRoute<Name extends RouteName>(
  ...route: Parameters<typeof NavService.navigate<Name>>
): Promise<void> {
  await renderScreen(null);
  await settle(() => NavService.navigate<Name>(...route));
}

/** Starts the whole app and waits until the loader has given way: to the tabs after `logIn`, else to the welcome screen. */
export async function renderApp(): Promise<void> {
  // The loader starts the workers itself.
  workerMiddleware.clearListeners();
  const delegate = startRouter().getInteractor();
  render(
    <GestureRoot>
      <SafeAreaProvider initialMetrics={PHONE}>
        <DrelmApp delegate={delegate} />
      </SafeAreaProvider>
    </GestureRoot>,
  );
  await settle();
  await waitFor(() => expect(openScreens() ?? [Routes.Loader]).not.toContain(Routes.Loader));
  await settle();
}

/** Presses, and waits for what follows from it. */
export const press = (element: Parameters<typeof fireEvent.press>[0]) => settle(() => fireEvent.press(element));

/** Presses with a finger that stays where it is, as those who double-tap do. */
export const pressInPlace = (element: Parameters<typeof press>[0]) =>
  settle(() => fireEvent.press(element, { nativeEvent: { pageX: 195, pageY: 780 } }));

function startRouter(): RootRouter {
  if (router) throw new Error('A test draws once; use `settle(() => NavService.navigate(…))` to go on from there');
  router = new RootRouter();
  router.activate();
  return router;
}

// On a busy machine a screen that loads when first needed can take many seconds to compile.
configure({ asyncUtilTimeout: 20_000 });
adoptFakes('fake.tsx');
settleInside(async (run) => act(run));
closeScreensBy(cleanup);

afterEach(() => {
  router?.deactivate();
  router = undefined;
});
