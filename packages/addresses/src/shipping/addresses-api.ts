import { api } from '#/drelmpy-http-api-client/src/api';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { PlaceDetails } from '#/wire/src/search';
import type { Address } from '#/wire/src/users';

const log = createLogger('packages/addresses/src/api/drelmpy/index');

/** Null when the member has none, or when it can't be read. */
export async function getDefaultAddress(): Promise<Address | null> {
  try {
    return (await api.getAddresses()).find(({ is_default }) => is_default) ?? null;
  } catch (error) {
    log.error('Addresses -> Error! Failed getting address', error);
    return null;
  }
}

/** Stores the place as the member's default address; null when that failed. */
export async function createAddress({ address }: PlaceDetails, line2: string): Promise<Address | null> {
  const { city, line1, state, zipCode = '' } = address;
  try {
    return await api.createAddress({
      address: { city, line1, state, postal_code: zipCode, line2, country: 'US' },
      is_default: true,
    });
  } catch (error) {
    log.error('Addresses -> Error! Failed creating address', error);
    return null;
  }
}
