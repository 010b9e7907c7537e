import type { UnitSystem } from '#/wire/src/users';

/** Implemented in `app/src/services/user/unit-system-provider-implementation`. */
export interface UnitSystemProvider {
  get unitSystem(): UnitSystem | undefined;
  set unitSystem(unitSystem: UnitSystem);
  updateUnitSystem(unitSystem: UnitSystem): Promise<void>;
}
