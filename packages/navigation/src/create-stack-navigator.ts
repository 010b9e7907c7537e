import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { keepsFocus } from './keeps-focus';
import { STACK_OPTIONS } from './root-navigator';
import type { RouteName } from './route-params';
import type { ScreenComponent } from './screen-entry';
import { stackRouter } from './stack-router';

export type RouteConfiguration = Partial<Record<RouteName, { screen: ScreenComponent }>>;

interface StackConfiguration {
  /** Without one, the first route of the table. */
  initialRouteName?: RouteName;
  defaultNavigationOptions?: NativeStackNavigationOptions;
}

/** A wizard's navigator is registered as it is. */
export const convertWizardNavigator = <Navigator>(navigator: Navigator): Navigator => navigator;

/** Makes the navigator of a wizard, to be registered as one screen of the root stack. Its screens draw their own headers. */
export function createStackNavigator(
  routes: RouteConfiguration,
  { initialRouteName, defaultNavigationOptions }: StackConfiguration = {},
) {
  return createNativeStackNavigator({
    screens: Object.fromEntries(
      Object.entries(routes).map(([name, { screen }]) => [name, { screen, options: screen.screenOptions }]),
    ),
    initialRouteName,
    screenOptions: { ...STACK_OPTIONS, ...defaultNavigationOptions },
    screenLayout: keepsFocus,
    UNSTABLE_router: stackRouter,
  }).getComponent();
}
