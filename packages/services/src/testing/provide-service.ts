import { Container } from '../container';
import type { ServiceId } from '../ids';
import type { ServiceMap } from '../service-map';

/** Registers, for a test, the part of a service that the tested code uses. */
export function provideService<Id extends ServiceId, Part extends Partial<ServiceMap[Id]>>(id: Id, part: Part): Part {
  const service: ServiceMap[Id] = Object.assign(Object.create(null), part);
  Container.registerProvider(id, () => service);
  return part;
}
