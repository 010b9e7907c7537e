import { render } from '@testing-library/react-native';
import type { ComponentType, PropsWithChildren } from 'react';
import { Container } from '#/services/src/container';
import type { Analytics } from '#/services/src/contracts/analytics';
import { Ids } from '#/services/src/ids';
import { NavService } from '../nav-service';
import { NavigationContainer } from '../navigation-container';
import { RootNavigator } from '../root-navigator';
import type { ScreenComponent, ScreenMetadata } from '../screen-entry';

// Callbacks in route parameters are this app's way; the others come from timers inside React Native and its navigation.
const EXPECTED =
  /^Non-serializable values|^An update to .*(LogBoxStateSubscription|BottomTabView|Animated\(View\)|VirtualizedList)/s;
const { warn, error } = console;
const unlessExpected =
  (write: (...message: unknown[]) => void) =>
  (...message: unknown[]) => {
    if (!EXPECTED.test(message.filter((part) => typeof part === 'string').join(' '))) write(...message);
  };
// No spies: a test that restores its own would bring the messages back.
Object.assign(console, { warn: unlessExpected(warn), error: unlessExpected(error) });

interface TestScreen {
  component: ScreenComponent;
  metadata?: ScreenMetadata;
}

/**
 * Draws the app's real root stack with these screens, the first one open, inside `wrapper` where they need a theme or a
 * store. Gives the calls that analytics received.
 */
export async function renderApp(screens: Record<string, TestScreen>, wrapper?: ComponentType<PropsWithChildren>) {
  const analytics = { setContext: jest.fn(), trackScreenView: jest.fn(), trackButtonPress: jest.fn() };
  const service: Analytics = Object.assign(Object.create(null), analytics);
  Container.registerProvider(Ids.Analytics, () => service);
  for (const [name, { component, metadata }] of Object.entries(screens)) {
    NavService.registerScreen(name, component, metadata);
  }
  const [initialRouteName = ''] = Object.keys(screens);
  const view = render(
    <NavigationContainer>
      <RootNavigator initialRouteName={initialRouteName} />
    </NavigationContainer>,
    { wrapper },
  );
  return { ...view, analytics };
}

/** The root stack as a list of names, the focused screen last. */
export function openScreens(): string[] | undefined {
  return NavService.getCurrentStackRouteNamesAndParams()?.map(({ routeName }) => routeName);
}
