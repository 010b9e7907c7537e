import { NavigationRouteContext } from '@react-navigation/core';
import { useContext } from 'react';
import { leaveOwnRoute } from './leave-own-route';
import { NavService } from './nav-service';

/** Leaves the component's own screen, once, and reports the press while that screen is the one in front. */
export function useReportedBack(): () => void {
  const key = useContext(NavigationRouteContext)?.key;
  return () => {
    if (NavService.getCurrentScreenKey() === key) NavService.back(true);
    else leaveOwnRoute(key);
  };
}
