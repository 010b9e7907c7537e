import type { NavigationState, PartialState } from '@react-navigation/core';

type State = NavigationState | PartialState<NavigationState>;
export type ActiveRoute = State['routes'][number];

/** The focused route, followed down through nested navigators to the deepest. */
export function getActiveRoute(state: State | undefined): ActiveRoute | undefined {
  if (state?.index === undefined) return undefined;
  const route = state.routes[state.index];
  return getActiveRoute(route?.state) ?? route;
}
