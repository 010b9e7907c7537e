/*
 * Wraps a component so that container services arrive as properties. The map from property names
 * to ids travels through `createHOC` as its settings, and the wrapper looks the services up when
 * it is first drawn.
 */
import { type ComponentType, useState } from 'react';
import { Container } from '#/services/src/container';
import type { ServiceId } from '#/services/src/ids';
import type { ServiceMap } from '#/services/src/service-map';
import { createHOC, type DecoratorProps } from './create-hoc';

type Bindings = Record<string, ServiceId>;

type BindsServices<Bound extends Bindings> = <Props extends { [Name in keyof Bound]: ServiceMap[Bound[Name]] }>(
  component: ComponentType<Props>,
) => ComponentType<Omit<Props, keyof Bound>>;

/** Gives a component services of the container, each under the property name that the map has for its id. */
export function bindServices<const Bound extends Bindings>(services: Bound): BindsServices<Bound>;
export function bindServices(services: Bindings) {
  return (component: ComponentType<object>) => createHOC(BindServices, component, 'bindServices', services);
}

function BindServices({ inner: Inner, settings: services, ...props }: DecoratorProps<object, Bindings>) {
  // The initializer runs once per mounted instance, so the services keep their identity across
  // renders.
  const [bound] = useState(() =>
    Object.fromEntries(Object.entries(services).map(([name, id]) => [name, Container.getInstance(id)])),
  );
  // Bound services are spread last and win over a parent's property of the same name.
  return <Inner {...props} {...bound} />;
}
