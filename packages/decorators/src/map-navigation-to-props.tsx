import { NavigationRouteContext } from '@react-navigation/core';
import { type ComponentType, useContext } from 'react';
import type { ParamsOf, RouteName } from '#/navigation/src/route-params';
import { createHOC, type DecoratorProps } from './create-hoc';

/** What every component decorated by `mapNavigationToProps` gets besides the listed parameters. */
export interface MapNavigationProps {
  navRouteNameAndParams: { routeName: string; params?: object };
}

type Given<Name extends string> = Name | keyof MapNavigationProps;

type Mapped<Props, Name extends string> = ComponentType<
  Omit<Props, Given<Name>> & Partial<Pick<Props, Extract<keyof Props, Given<Name>>>>
>;

/** The listed parameters that the component doesn't take, or takes with another type. */
type Misfits<Params, Name extends keyof Params, Props> = Name extends keyof Props
  ? Params[Name] extends Props[Name]
    ? never
    : Name
  : Name;

/** Adds nothing where all fit; otherwise the compiler's error names the parameters that don't. */
type Fitting<Misfit> = [Misfit] extends [never] ? unknown : { parametersThatDoNotFit: Misfit };

/**
 * Gives a component the listed parameters of the screen in whose tree it is drawn, as properties of the same names. A
 * property that the parent sets stands before the parameter: a drawer drawn inside a screen has a title of its own.
 * `route` is for the compiler, which checks names and types against `RouteParams`; a screen of several routes lists them.
 */
export function mapNavigationToProps<Route extends RouteName, const Name extends keyof ParamsOf<Route> & string>(
  route: Route | readonly Route[],
  names: readonly Name[],
): <Props extends object>(
  component: ComponentType<Props> & Fitting<Misfits<ParamsOf<Route>, Name, Props>>,
) => Mapped<Props, Name>;
export function mapNavigationToProps(_route: unknown, names: readonly string[]): unknown {
  return mapFrameParamsToProps(names);
}

/** The same for a decorator that frames the screens of any route. Those routes include its parameters in their own. */
export function mapFrameParamsToProps<const Name extends string>(
  names: readonly Name[],
): <Props extends object>(component: ComponentType<Props>) => Mapped<Props, Name>;
export function mapFrameParamsToProps(names: readonly string[]) {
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
