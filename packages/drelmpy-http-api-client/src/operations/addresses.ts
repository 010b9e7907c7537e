import { get, post, put, remove } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import type { ServedState } from '#/wire/src/search';
import type { TreatmentType } from '#/wire/src/treatments';
import type { Address } from '#/wire/src/users';

type AddressBody = Pick<Address, 'address' | 'is_default'>;

export const addresses = {
  getAddresses: () => get<Address[]>('/api/v2/addresses'),

  createAddress: (address: AddressBody) => post<Address>('/api/v2/addresses', address),

  updateAddress: (addressId: string, address: AddressBody) =>
    put<Address>(path`/api/v2/addresses/${addressId}`, address),

  deleteAddress: (addressId: string) => remove<void>(path`/api/v2/addresses/${addressId}`),

  /** States in which the treatment is offered. */
  getStatesWhitelistForTreatmentType: (treatment_type: TreatmentType) =>
    get<ServedState[]>('/api/v2/addresses/states-whitelist', { params: { treatment_type } }),
};
