import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { getAccountPages } from '../../../services/login/account-pages';
import { finishWebLogin } from '../../../services/login/finish-web-login';
import type { UrlHandler } from '../app-url-controller';
import {
  isAccountsUIAuthLinkApplicable,
  isAccountUISchemeUrlApplicable,
  isUniversalLinkApplicable,
  isUrlSchemeApplicable,
} from '../link-kinds';
import type { ParsedUrl } from '../parsed-url';

const log = createLogger('app/src/controllers/links/handlers/partner-signin-handlers');

/** The link of a sign-in e-mail. */
export const partnerEmailSigninHandler: UrlHandler = {
  isApplicable: (_, url) => getAccountPages().links === 'end-login' && isValidAuthUrl(url),
  apply: (link) =>
    openLoginPage(
      `${accountPages()}/${getAccountPages().linkSlug}/email-signin${new URL(link).search}`,
      accountPages(),
    ),
};

/** A page of the account web app, which may end in a login. */
export const partnerAuthUiHandler: UrlHandler = {
  isApplicable: (_, url) => getAccountPages().links === 'open-page' && validatePartnerMatchesAuthPath(url),
  apply(link, { protocol, pathname }) {
    if (protocol === 'https:') return openLoginPage(link, new URL(accountPages()).origin);
    const { search } = new URL(link);
    return openLoginPage(`${accountPages()}/${pathname.replace('/auth-ui/', '')}${search}`, accountPages());
  },
};

function isValidAuthUrl(url: ParsedUrl): boolean {
  const { oobCode, apiKey, tenantId } = url.query;
  const isOwn = isUniversalLinkApplicable(url) || isUrlSchemeApplicable(url);
  return isOwn && url.pathname.includes('auth') && !!(oobCode && apiKey && tenantId);
}

/** Whether the link names one of this edition's pages of the account web app. */
export function validatePartnerMatchesAuthPath(url: ParsedUrl): boolean {
  if (!settings().getPartnerType()) return false;
  const { linkSlug } = getAccountPages();
  return isAccountsUIAuthLinkApplicable(url, linkSlug) || isAccountUISchemeUrlApplicable(url, linkSlug);
}

/**
 * Judges the finished address, as it will be opened: backslashes and dots in a link may lead out of the edition's folder
 * in `pages`, to where an address can log somebody in.
 */
function openLoginPage(address: string, pages: string): void {
  const page = new URL(address);
  if (!isBelow(page, new URL(`${pages}/${getAccountPages().linkSlug}/`))) {
    log.warn('A link leads out of the account pages');
    return;
  }
  // The address is the route's key, so that the same link again returns to its page.
  NavService.navigate(Routes.UnifiedLogin, { url: page.href, onLoginSuccess: finishWebLogin }, page.href);
}

/** Encoded dots and slashes would be taken apart only by the server. */
function isBelow(page: URL, folder: URL): boolean {
  const isPlain = !/%(2e|2f|5c|25)/i.test(page.pathname);
  return isPlain && page.origin === folder.origin && `${page.pathname}/`.startsWith(folder.pathname);
}

const accountPages = () => settings().getAccountUIServiceUrl() ?? '';
const settings = () => Container.getInstance(Ids.Vezodadev);
