import type { UnitSystem } from '#/wire/src/users';

export interface UnitSystemProvider {
  unitSystem: UnitSystem | undefined;
  updateUnitSystem(unitSystem: UnitSystem): Promise<void>;
}
