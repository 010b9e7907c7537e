import { reads } from '#/http-client/src/test/reads';
import { api } from '../api';

const address = {
  is_default: true,
  address: { line1: '1 Main St', city: 'Boston', state: 'MA', postal_code: '02110', country: 'US' },
};

export const addressesCalls = {
  getAddresses: async () => {
    await api.createAddress(address);
    expect(await api.getAddresses()).toMatchObject([address]);
  },
  createAddress: () => reads(api.createAddress(address), 'id', 'created_date'),
  updateAddress: async () => api.updateAddress((await api.createAddress(address)).id, address),
  deleteAddress: async () => api.deleteAddress((await api.createAddress(address)).id),
  getStatesWhitelistForTreatmentType: async () =>
    expect((await api.getStatesWhitelistForTreatmentType('birth-control'))[0]).toHaveProperty('code'),
};
