import { device } from '#/platform/src/device';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isDomainInUri } from '#/utils/src/links/is-domain-in-uri';
import { cachedParseUrl, type ParsedUrl } from './parsed-url';

/** A link that opens this app and no other. */
export const isBundleUrl = (url: string) => hasScheme(cachedParseUrl(url), device.bundleId);

/** As `isBundleUrl`, by the bundle id that the build was configured with. */
export const isUrlSchemeApplicable = (url: ParsedUrl) => hasScheme(url, vezodadev().getBundleId());

/** A page of the product's website, which the app shows in its own way. */
export const isUniversalLinkApplicable = ({ protocol, hostname }: ParsedUrl) =>
  protocol === 'https:' && isDomainInUri(hostname);

/** A link that asks for something by these marks, each of them "true". */
export const isDeepLinkApplicable = (url: ParsedUrl, marks: string[]) =>
  marks.every((mark) => url.query[mark] === 'true') && !isUniversalLinkApplicable(url);

/** A page of the account web app, below the folder of an edition. */
export function isAccountsUIAuthLinkApplicable({ protocol, hostname, pathname }: ParsedUrl, slug: string): boolean {
  const accountPages = cachedParseUrl(vezodadev().getAccountUIServiceUrl() ?? '');
  return protocol === 'https:' && hostname === accountPages?.hostname && pathname.startsWith(`/${slug}`);
}

/** The same page, handed over to the app by the account web app. */
export const isAccountUISchemeUrlApplicable = (url: ParsedUrl, slug: string) =>
  isUrlSchemeApplicable(url) && url.pathname.startsWith(`/auth-ui/${slug}`);

const vezodadev = () => Container.getInstance(Ids.Vezodadev);

const hasScheme = (url: ParsedUrl | undefined, scheme: string | undefined) =>
  url?.protocol === `${scheme?.toLowerCase()}:`;
