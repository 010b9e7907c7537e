import { NavigationRouteContext } from '@react-navigation/core';
import { useContext } from 'react';

/** The parameters of the screen in whose tree the component is drawn. */
export function useRouteParameters(): Readonly<Record<string, unknown>> {
  return { ...useContext(NavigationRouteContext)?.params };
}
