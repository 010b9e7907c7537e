import { schedule } from '#/utils/src/async/schedule';
import { finalizeOnboarding } from '../../../services/onboarding/finalize-onboarding';
import { getState } from '../../../store/store-holder';
import { hasAccount, id, isReady } from '../../../store/user/user-selectors';
import { tokens } from '../../../utils/encryption-manager/tokens';
import type { UrlHandler } from '../app-url-controller';
import { isDeepLinkApplicable } from '../link-kinds';
import { QueryMapping } from '../query-mapping';
import { pendingUrlRecorder } from './pending-url-recorder';

const MARKS = [QueryMapping.corona, QueryMapping.covidMenu, QueryMapping.covidReferral];

/** Keeps a COVID-19 link for the login. The assessment and its menu cut an onboarding short. */
export const covidLoggedOutHandler: UrlHandler = {
  isApplicable: (_, url) => MARKS.some((mark) => isDeepLinkApplicable(url, [mark])),
  apply(link, url) {
    pendingUrlRecorder.apply(link, url);
    // The phase that offers the link may still be setting itself up.
    if (url.query.corona || url.query.covid_menu) schedule(endOnboarding);
  },
};

/**
 * Without tokens there is no user yet, and the backend would refuse all that the tabs ask for. A member whom the app asks for
 * what the account lacks has chats, which a link doesn't open. So has one whose login was interrupted, who isn't in the store
 * before the backend can be reached.
 */
function endOnboarding(): void {
  const state = getState();
  if (tokens.hasTokens() && id(state) && !isReady(state) && !hasAccount(state)) finalizeOnboarding();
}
