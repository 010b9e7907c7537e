import { api } from '#/drelmpy-http-api-client/src/api';
import { makeOnce } from '#/http-client/src/make-once';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { PlaceDetails } from '#/wire/src/search';
import type { Address, PostalAddress } from '#/wire/src/users';

const log = createLogger('addresses/src/shipping/addresses-api');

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
    return await storeDefaultAddress({ city, line1, state, postal_code: zipCode, line2, country: 'US' });
  } catch (error) {
    log.error('Addresses -> Error! Failed creating address', error);
    return null;
  }
}

export function storeDefaultAddress(address: PostalAddress): Promise<Address> {
  const isSame = (stored: PostalAddress) =>
    [stored.line1, stored.line2 || '', stored.postal_code].join() ===
    [address.line1, address.line2 || '', address.postal_code].join();
  return makeOnce(
    { address },
    () => api.createAddress({ address, is_default: true }),
    async () => (await api.getAddresses()).find((stored) => stored.is_default && isSame(stored.address)),
  );
}
