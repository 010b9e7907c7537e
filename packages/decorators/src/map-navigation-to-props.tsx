import { NavigationRouteContext } from '@react-navigation/core';
import { type ComponentType, useContext } from 'react';
import { createHOC, type DecoratorProps } from './create-hoc';

/** What every component decorated by `mapNavigationToProps` gets besides the listed parameters. */
export interface MapNavigationProps {
  navRouteNameAndParams: { routeName: string; params?: object };
}

type Given<Name extends string> = Name | keyof MapNavigationProps;

type MapsNavigation<Name extends string> = <Props extends object>(
  component: ComponentType<Props>,
) => ComponentType<Omit<Props, Given<Name>> & Partial<Pick<Props, Extract<keyof Props, Given<Name>>>>>;

/**
 * Gives a component the listed parameters of the screen in whose tree it is drawn, as properties of the same names. A
 * property that the parent sets stands before the parameter: a drawer drawn inside a screen has a title of its own.
 */
export function mapNavigationToProps<const Name extends string>(names: readonly Name[]): MapsNavigation<Name>;
export function mapNavigationToProps(names: readonly string[]) {
  return (component: ComponentType<object>) =>
    createHOC(MapNavigationToProps, component, 'mapNavigationToProps', names);
}

function MapNavigationToProps({ inner: Inner, settings: names, ...given }: DecoratorProps<object, readonly string[]>) {
  const route = useContext(NavigationRouteContext);
  const mapped: Record<string, unknown> = {
    navRouteNameAndParams: { routeName: route?.name ?? '', params: route?.params },
  };
  for (const [name, value] of Object.entries(route?.params ?? {})) {
    if (names.includes(name)) mapped[name] = value;
  }
  for (const [name, value] of Object.entries(given)) {
    if (value !== undefined || !(name in mapped)) mapped[name] = value;
  }
  return <Inner {...mapped} />;
}
