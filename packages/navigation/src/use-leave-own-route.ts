import { NavigationRouteContext } from '@react-navigation/core';
import { useCallback, useContext } from 'react';
import { leaveOwnRoute } from './leave-own-route';

/** Closes the screen in whose tree the component is drawn; see `leaveOwnRoute`. */
export function useLeaveOwnRoute(): () => void {
  const key = useContext(NavigationRouteContext)?.key;
  return useCallback(() => leaveOwnRoute(key), [key]);
}
