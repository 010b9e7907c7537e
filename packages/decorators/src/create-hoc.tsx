import type { ComponentType } from 'react';

/** What a decorator's wrapper gets beside the properties of the decorated component. */
export interface DecoratorProps<Added, Settings = undefined> {
  /** The component to draw. */
  inner: ComponentType<Added>;
  /** What the decorator was called with. */
  settings: Settings;
}

type AddedBy<Wrapper> = Wrapper extends { inner: ComponentType<infer Added> } ? Added : never;

/** What a decorated component takes: not what the wrapper adds, but also what the wrapper reads for itself. */
type Decorated<Props, Wrapper> = Omit<Props, keyof AddedBy<Wrapper>> & Omit<Wrapper, 'inner' | 'settings'>;

/** Decorates `inner`: the wrapper draws it with all the properties that it got itself, a reference included. */
export function createHOC<Wrapper extends { inner: unknown; settings: unknown }, Props extends AddedBy<Wrapper>>(
  wrapper: ComponentType<Wrapper>,
  inner: ComponentType<Props>,
  name: string,
  settings?: Wrapper['settings'],
): ComponentType<Decorated<Props, Wrapper>>;
export function createHOC(
  Wrapper: ComponentType<DecoratorProps<object, unknown>>,
  inner: ComponentType<object>,
  name: string,
  settings?: unknown,
) {
  return Object.assign((props: object) => <Wrapper {...props} inner={inner} settings={settings} />, {
    displayName: `${name}(${inner.displayName ?? inner.name})`,
  });
}
