import { CommonActions } from '@react-navigation/core';
import { NavService } from '#/navigation/src/nav-service';
import type { ParamsArgument } from '#/navigation/src/route-params';
import type { StageRouteParams } from './stage-routes';

/**
 * Opens a screen inside the flow's own stack, also while something lies over it. Once the member has left the flow
 * there is no such stack, and nothing opens.
 */
export function openStage<Name extends keyof StageRouteParams>(name: Name, ...params: ParamsArgument<Name>): void {
  const stack = NavService.getState()?.routes.findLast(({ state }) => state?.routeNames?.includes(name))?.state;
  if (stack?.key) NavService.getRef().dispatch({ ...CommonActions.navigate(name, params[0]), target: stack.key });
}
