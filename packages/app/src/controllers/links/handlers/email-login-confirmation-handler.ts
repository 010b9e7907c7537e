import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isDomainInUri } from '#/utils/src/links/is-domain-in-uri';
import { onConfirmMail } from '#/utils/src/signup/email/on-confirm-mail';
import type { UrlHandler } from '../app-url-controller';
import { isBundleUrl } from '../link-kinds';
import { cachedParseUrl, type ParsedUrl } from '../parsed-url';

const PAGE = 'login_email';

/** The link of an e-mail that logs in, or confirms an address. */
export const emailLoginConfirmationHandler: UrlHandler = {
  isApplicable: (link, url) => (isBundleUrl(link) ? url.hostname === PAGE : url.pathname.endsWith(PAGE) && isOwn(url)),
  apply: (_, { query }) => onConfirmMail(query.variant ?? '', query.code ?? '', query.login_email ?? ''),
};

/** On the service that sends these e-mails, or on the product's website. */
function isOwn({ protocol, host, hostname }: ParsedUrl): boolean {
  if (!/^https?:$/.test(protocol)) return false;
  const identity = cachedParseUrl(Container.getInstance(Ids.Vezodadev).getIdentityApiUrl() ?? '');
  return host === identity?.host || isDomainInUri(hostname);
}
