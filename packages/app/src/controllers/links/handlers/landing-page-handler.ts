import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { isEligible } from '../../../api/eligibility';
import type { UrlHandler } from '../app-url-controller';
import { navigateToMentalHealthChat } from '../chat-navigation';
import { isUniversalLinkApplicable } from '../link-kinds';

const log = createLogger('app/src/controllers/links/handlers/landing-page-handler');

/** Shows the promotional page that the link names. */
export const landingPageInHandler: UrlHandler = {
  isApplicable: (_, url) => !!url.query.landing_page && !isUniversalLinkApplicable(url),
  async apply(_, url) {
    const page = url.query.landing_page;
    log.info('Deep link handler - landing_page', { page });
    if (page === 'bh') return navigateToMentalHealthChat();
    const isSameSession = inThisSession();
    // A covered member's insurance pays for what this page sells.
    if (page === 'ed' && (await isEligible(true))) return;
    const { LandingPageHandlerImp } = await import('../../../landing-page/landing-page-model');
    if (isSameSession()) await new LandingPageHandlerImp(url).open();
  },
};
