import { readOrAsk } from '#/common-components/src/alerts/read-or-ask';
import { api } from '#/drelmpy-http-api-client/src/api';
import { makeOnce } from '#/http-client/src/make-once';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { PlaceDetails } from '#/wire/src/search';
import type { Address, PostalAddress } from '#/wire/src/users';

const log = createLogger('addresses/src/shipping/addresses-api');

/** Nothing when the member has none, or when it can't be read and they leave it at that. */
export const getDefaultAddress = (isAwaited: () => boolean): Promise<Address | undefined> =>
  readOrAsk(async () => (await api.getAddresses()).find(({ is_default }) => is_default), isAwaited);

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
