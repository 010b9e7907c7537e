import { CommonActions, type ParamListBase, type RouteProp, type StackNavigationState } from '@react-navigation/core';
import { Activity, createElement, type ReactElement } from 'react';
import { NavService } from './nav-service';
import type { RouteWithoutParams } from './route-params';

/** Draws a screen behind the one that shows. A reset to it then has it at once. */
export function drawAhead(name: RouteWithoutParams): void {
  NavService.dispatch(CommonActions.preload(name));
}

interface ScreenInStack {
  children: ReactElement;
  route: RouteProp<ParamListBase>;
  navigation: { getState: () => Pick<StackNavigationState<ParamListBase>, 'preloadedRoutes'> };
}

/** Until a screen that was drawn ahead is opened, it lies hidden, and its effects wait. */
export function restsUntilOpened({ children, route, navigation }: ScreenInStack): ReactElement {
  const isAhead = navigation.getState().preloadedRoutes.some(({ key }) => key === route.key);
  return createElement(Activity, { mode: isAhead ? 'hidden' : 'visible', children });
}
