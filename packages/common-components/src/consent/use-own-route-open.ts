import { NavigationRouteContext } from '@react-navigation/core';
import { useContext } from 'react';
import { isRouteOpen } from '#/navigation/src/leave-own-route';

/** Whether the component's own screen is still there: on its way out it can be pressed once more. */
export function useOwnRouteOpen(): () => boolean {
  const key = useContext(NavigationRouteContext)?.key;
  return () => key !== undefined && isRouteOpen(key);
}
