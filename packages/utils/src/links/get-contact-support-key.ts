import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { isProdEnvironment } from '../configuration/environment';

/** The content key of the support page's address. */
export function getContactSupportKey(): TextKey {
  return isProdEnvironment(Container.getInstance(Ids.Vezodadev).getEnvironment())
    ? 'profile.support.contact.support.url'
    : 'profile.support.contact.support.url.staging';
}
