import type { ServiceId } from './ids';
import type { ServiceMap } from './service-map';

export type Lifetime = 'singleton' | 'transient';

interface Provider {
  factory: () => unknown;
  lifetime: Lifetime;
  instance?: unknown;
}

/**
 * The app's one service locator. Packages below the app reach its services here by id.
 * A factory runs at the first `getInstance`, so services may be registered in any order.
 */
class ServiceContainer {
  private readonly providers = new Map<ServiceId, Provider>();

  /** Without a lifetime each `getInstance` makes a new object. A second registration of an id replaces the first. */
  registerProvider<Id extends ServiceId>(
    id: Id,
    factory: () => ServiceMap[Id],
    { lifetime = 'transient' }: { lifetime?: Lifetime } = {},
  ): void {
    this.providers.set(id, { factory, lifetime });
  }

  /**
   * Callers use the result at once, so its type leaves out that an id without a provider gives `undefined`. Only code
   * that can run before the registrations tests for that.
   */
  getInstance<Id extends ServiceId>(id: Id): ServiceMap[Id];
  getInstance(id: ServiceId): unknown {
    const provider = this.providers.get(id);
    if (provider?.lifetime !== 'singleton') return provider?.factory();
    provider.instance ??= provider.factory();
    return provider.instance;
  }
}

export const Container = new ServiceContainer();
