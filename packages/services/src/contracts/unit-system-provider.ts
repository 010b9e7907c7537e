import type { UnitSystem } from '#/wire/src/users';

export interface UnitSystemProvider {
  get unitSystem(): UnitSystem | undefined;
  set unitSystem(unitSystem: UnitSystem);
  updateUnitSystem(unitSystem: UnitSystem): Promise<void>;
}
