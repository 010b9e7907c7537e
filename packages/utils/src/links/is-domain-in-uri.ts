import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** Whether the address, or the host, belongs to one of the product's own web domains, whose pages open inside the app. */
export function isDomainInUri(uri: string): boolean {
  const host = URL.canParse(uri) ? new URL(uri).hostname : uri;
  const domains = Container.getInstance(Ids.Vezodadev).getUniversalLinkPrimaryDomains();
  return domains.some((domain) => host === domain || host.endsWith(`.${domain}`));
}
