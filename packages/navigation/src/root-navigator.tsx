import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { restsUntilOpened } from './draw-ahead';
import { keepsFocus } from './keeps-focus';
import { NavService } from './nav-service';
import type { ScreenMetadata } from './screen-entry';
import { stackRouter } from './stack-router';

export const STACK_OPTIONS: NativeStackNavigationOptions = {
  presentation: 'card',
  headerShown: false,
  gestureEnabled: false,
  animationDuration: 250,
  contentStyle: { backgroundColor: '#fff0' },
};

/** The names of routes that are for members only. */
export const PROTECTED_ROUTES = ['healthChat', 'chat', 'homepage', 'ptt_ptv', 'profile', 'reports', 'report', 'ccm'];

const Stack = createNativeStackNavigator();

interface RootNavigatorProps {
  initialRouteName: string;
  screenOptions?: NativeStackNavigationOptions;
}

/** The stack of every registered screen that has a component. */
export function RootNavigator({ initialRouteName, screenOptions }: RootNavigatorProps) {
  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenOptions={{ ...STACK_OPTIONS, ...screenOptions }}
      screenLayout={layOut}
      UNSTABLE_router={stackRouter}
    >
      {[...NavService.getAllScreens()].map(
        ([name, { componentProvider, metadata, options, navParams }]) =>
          componentProvider && (
            <Stack.Screen
              key={name}
              name={name}
              component={componentProvider}
              options={{ ...componentProvider.screenOptions, ...screenOptionsOf(metadata), ...options }}
              initialParams={{ ...metadata, ...navParams }}
            />
          ),
      )}
    </Stack.Navigator>
  );
}

const layOut: typeof restsUntilOpened = (screen) => restsUntilOpened({ ...screen, children: keepsFocus(screen) });

function screenOptionsOf({ specialTransition, isTransparentModal }: ScreenMetadata): NativeStackNavigationOptions {
  return {
    ...getSpecialTransition(specialTransition),
    // Popups move by themselves; the stack only fades them.
    ...(isTransparentModal && { presentation: 'transparentModal', animation: 'fade' }),
  };
}

export function getSpecialTransition(name: string | undefined): NativeStackNavigationOptions | undefined {
  if (name === 'modalFade') return { animation: 'fade' };
  if (name === 'fadeInFromCenter') return { animation: 'fade_from_bottom' };
  return undefined;
}
