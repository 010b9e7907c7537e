import { computed, makeObservable, observable } from 'mobx';
import type { UnitSystemProvider } from '#/services/src/contracts/unit-system-provider';
import type { UnitSystem } from '#/wire/src/users';
import { setUnitSystem } from '../../actions/user/user-actions';
import { dispatch, getState } from '../../store/store-holder';
import { unitSystem } from '../../store/user/user-selectors';

/** The units in which the user reads and enters measurements. */
export class UnitSystemProviderImplementation implements UnitSystemProvider {
  private current = unitSystem(getState());

  constructor() {
    makeObservable<UnitSystemProviderImplementation, 'current'>(this, { current: observable, unitSystem: computed });
  }

  get unitSystem(): UnitSystem | undefined {
    return this.current;
  }

  set unitSystem(chosen: UnitSystem) {
    this.current = chosen;
    dispatch(setUnitSystem(chosen));
  }

  async updateUnitSystem(chosen: UnitSystem): Promise<void> {
    this.unitSystem = chosen;
  }
}
