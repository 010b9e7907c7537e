import { action, makeObservable, observable } from 'mobx';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import type { DeliveryPreference } from '#/utils/src/payments/payment-tracks';

/** Nothing in the app reads it yet. How the member last wanted their medication; the checkout goes by its own data. */
export class ShippingAddressModelDefaultImplementation {
  deliveryPreference: DeliveryPreference | undefined = undefined;

  constructor() {
    makeObservable(this, { deliveryPreference: observable, setShippingOption: action });
  }

  setShippingOption(option: DeliveryPreference | undefined): void {
    this.deliveryPreference = option;
  }

  getShippingOption(): DeliveryPreference | undefined {
    return this.deliveryPreference;
  }
}

export const addressesStore = new ShippingAddressModelDefaultImplementation();

resetAtLogout(() => addressesStore.setShippingOption(undefined));
