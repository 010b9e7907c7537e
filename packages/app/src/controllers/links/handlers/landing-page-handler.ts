import { visitMentalHealth } from '#/common-components/src/health-chat/visit-mental-health';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { isEligible } from '../../../api/eligibility';
import { getBehavioralHealthChatId } from '../../../store/chats/chats-selectors';
import { getState } from '../../../store/store-holder';
import type { UrlHandler } from '../app-url-controller';
import { isUniversalLinkApplicable } from '../link-kinds';

const log = createLogger('app/src/controllers/links/handlers/landing-page-handler');

/** Shows the promotional page that the link names. */
export const landingPageInHandler: UrlHandler = {
  isApplicable: (_, url) => !!url.query.landing_page && !isUniversalLinkApplicable(url),
  async apply(_, url) {
    const page = url.query.landing_page;
    log.info('Deep link handler - landing_page', { page });
    // Their insurance pays for what this page sells.
    if (page === 'ed' && (await isEligible(true))) return;
    if (page === 'bh') {
      NavService.navigate(Routes.HomeTab);
      visitMentalHealth({ chatId: getBehavioralHealthChatId(getState()) });
      return;
    }
    const { LandingPageHandlerImp } = await import('../../../landing-page/landing-page-model');
    await new LandingPageHandlerImp(url).open();
  },
};
