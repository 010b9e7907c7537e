import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** Whether the address belongs to one of the product's own web domains, whose pages open inside the app. */
export function isDomainInUri(uri: string): boolean {
  const domains = Container.getInstance(Ids.Vezodadev).getUniversalLinkPrimaryDomains();
  return domains.some((domain) => uri.includes(domain));
}
