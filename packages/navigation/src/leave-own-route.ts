import { type NavigationState, type PartialState, StackActions } from '@react-navigation/core';
import { getNavigationAction } from './get-navigation-action';
import { NavService } from './nav-service';
import type { ParamsArgument, RouteName } from './route-params';

/**
 * Closes the screen with this route key and no other, wherever it stands in its stack. Once it is gone, further calls do
 * nothing, so a button, a callback and hardware back may all ask for it. The screen is off the stack when this returns.
 * The first screen of a wizard takes the wizard with it; a tab stays, and so does the app's first screen.
 */
export function leaveOwnRoute(key: string | undefined): void {
  for (const { state, index } of pathTo(key)) {
    if (state.type !== 'stack') return;
    if (index > 0) {
      const source = state.routes[index]?.key;
      NavService.getRef().dispatch({ ...StackActions.pop(), source, target: state.key });
      return;
    }
  }
}

/** Closes the root screen that holds the one with this key, a whole wizard for instance, also while it is covered. */
export function leaveOwnStack(key: string | undefined): void {
  const root = pathTo(key).at(-1);
  leaveOwnRoute(root?.state.routes[root.index]?.key);
}

/** Puts another screen in the place of this one; does nothing once it is gone. */
export function replaceOwnRoute<Name extends RouteName>(
  key: string | undefined,
  routeName: Name,
  ...[params]: ParamsArgument<Name>
): void {
  putInPlaceOf(key, getNavigationAction(routeName, params));
}

/** Of screens that began a flow and then gave their place to its next one: the key of that one. */
const successors = new Map<string, string>();

/**
 * As `replaceOwnRoute`, for a screen that only begins a flow: whoever waits for it goes on waiting for the one that takes
 * its place. Gives the key of that one, or nothing where there was no place to take.
 */
export function handOverOwnRoute<Name extends RouteName>(
  key: string | undefined,
  routeName: Name,
  ...[params]: ParamsArgument<Name>
): string | undefined {
  const successor = putInPlaceOf(key, getNavigationAction(routeName, params));
  if (key && successor) successors.set(key, successor);
  return successor;
}

function putInPlaceOf(key: string | undefined, asked: ReturnType<typeof getNavigationAction>): string | undefined {
  const place = pathTo(key).find(({ state }) => state.type === 'stack' && state.routeNames?.includes(asked.name));
  if (!place) return undefined;
  const source = place.state.routes[place.index]?.key;
  NavService.getRef().dispatch({ ...StackActions.replace(asked.name, asked.params), source, target: place.state.key });
  const root = NavService.getState();
  return root?.key === place.state.key ? root?.routes[place.index]?.key : undefined;
}

/** Whether the screen with this key is still there, on top or covered. */
export function isRouteOpen(key: string): boolean {
  return pathTo(key).length > 0;
}

/** The same, also when it has handed its place over. */
export function isFlowOpen(key: string): boolean {
  const successor = successors.get(key);
  return successor ? isFlowOpen(successor) : isRouteOpen(key);
}

type State = NavigationState | PartialState<NavigationState>;

/** The navigators that hold a route, the innermost first, each with the position of what leads to it. */
function pathTo(key: string | undefined, state: State | undefined = NavService.getState()): Place[] {
  for (const [index, route] of state?.routes.entries() ?? []) {
    if (state && route.key === key) return [{ state, index }];
    const inner = route.state ? pathTo(key, route.state) : [];
    if (state && inner.length > 0) return [...inner, { state, index }];
  }
  return [];
}

interface Place {
  state: State;
  index: number;
}
