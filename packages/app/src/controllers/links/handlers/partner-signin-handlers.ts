import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import type { PartnerType } from '#/wire/src/editions';
import { finishWebLogin } from '../../../services/login/finish-web-login';
import type { UrlHandler } from '../app-url-controller';
import {
  isAccountsUIAuthLinkApplicable,
  isAccountUISchemeUrlApplicable,
  isUniversalLinkApplicable,
  isUrlSchemeApplicable,
} from '../link-kinds';
import type { ParsedUrl } from '../parsed-url';

/** The first path segment of each edition's links to the account web app. */
const SLUGS: Record<PartnerType, string> = {
  zelk: 'redurivore',
  pravel: 'pravel',
  orvane_cresh: 'orvane-cresh',
  wendril: 'wdx',
};

/** The link of the medical centre's sign-in e-mail. */
export const partnerEmailSigninHandler: UrlHandler = {
  isApplicable: (_, url) => settings().isPravel && isValidAuthUrl(url),
  apply: (link) => openLoginPage(accountPage(`${SLUGS.pravel}/email-signin`, link)),
};

/** A page of the account web app, which may end in a login. */
export const partnerAuthUiHandler: UrlHandler = {
  isApplicable: (_, url) => (settings().isZelk || settings().isWendril) && validatePartnerMatchesAuthPath(url),
  apply: (link, { protocol, pathname }) =>
    openLoginPage(protocol === 'https:' ? new URL(link).href : accountPage(pathname.replace('/auth-ui/', ''), link)),
};

function isValidAuthUrl(url: ParsedUrl): boolean {
  const { oobCode, apiKey, tenantId } = url.query;
  const isOwn = isUniversalLinkApplicable(url) || isUrlSchemeApplicable(url);
  return isOwn && url.pathname.includes('auth') && !!(oobCode && apiKey && tenantId);
}

/** Whether the link names one of this edition's pages of the account web app. */
export function validatePartnerMatchesAuthPath(url: ParsedUrl): boolean {
  const edition = settings().getPartnerType();
  if (!edition) return false;
  return isAccountsUIAuthLinkApplicable(url, SLUGS[edition]) || isAccountUISchemeUrlApplicable(url, SLUGS[edition]);
}

/** With the link's query as it came. */
function accountPage(path: string, link: string): string {
  return new URL(`${settings().getAccountUIServiceUrl()}/${path}${new URL(link).search}`).href;
}

/** The address is the route's key, so that the same link again returns to its page. */
function openLoginPage(url: string): void {
  NavService.navigate(Routes.UnifiedLogin, { url, onLoginSuccess: finishWebLogin }, url);
}

const settings = () => Container.getInstance(Ids.Vezodadev);
