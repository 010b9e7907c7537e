import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/partner-home-tab/open-content-link');

/** Opens the address that the content service keeps under the key, or else the other one, if there is any. */
export function openContentLink(key: TextKey, open: (address: string) => Promise<unknown>, otherwise?: string): void {
  const address = Container.getInstance(Ids.Content).getString(key, otherwise);
  if (address) open(address).catch((error) => log.error('A link did not open', error, { key }));
  else log.error('The content has no address for a link', undefined, { key });
}
