import { triggerMapsWebFlow } from '#/chat/src/chat-messages/results/tamsic/trigger-maps-web-flow';
import { api } from '#/drelmpy-http-api-client/src/api';
import { startAddingChild } from '#/me/src/manage-profiles/start-adding-child';
import { NavService } from '#/navigation/src/nav-service';
import { device } from '#/platform/src/device';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { AppTargets } from '#/services/src/targets/app-targets';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { UserFlag } from '#/wire/src/users';
import { navigateToCoronaAssessment } from '../../../services/chat/navigate-to-corona-assessment';
import { requestRateApp } from '../../../services/home/rate-app-handler';
import { shareZelk } from '../../../services/home/share-zelk';
import type { UrlHandler } from '../app-url-controller';
import { isDeepLinkApplicable, isUniversalLinkApplicable } from '../link-kinds';
import { QueryMapping } from '../query-mapping';

const log = createLogger('app/src/controllers/links/handlers/campaign-handlers');

const TRACKED_SOURCES = ['sms', 'email', 'iam', 'content_cards', 'chat'];
const COVID_MARKS = [QueryMapping.corona, QueryMapping.covidMap, QueryMapping.covidMenu, QueryMapping.covidReferral];

/** iOS shows no sheet while the app is still coming to the front. */
const IOS_SHARE_DELAY = 500;

const analytics = () => Container.getInstance(Ids.Analytics);

export const addChildInHandler: UrlHandler = {
  isApplicable: (_, url) => isDeepLinkApplicable(url, [QueryMapping.addChild]),
  async apply() {
    const isSameSession = inThisSession();
    await api.setUserFlag(UserFlag.ENABLE_PEDS_ALPHA, true);
    if (!isSameSession()) return;
    NavService.navigate(Routes.HomeTab);
    analytics().setContext(contextTypes.BRAZE);
    startAddingChild();
  },
};

export const shareZelkInHandler: UrlHandler = {
  isApplicable: (_, url) => !!url.query.sharezelk && !isUniversalLinkApplicable(url),
  apply(_, { query: { campaign } }) {
    log.info('Sharing Zelk with campaign:', { campaign });
    if (device.os === 'ios') setTimeout(() => shareZelk(campaign), IOS_SHARE_DELAY);
    else void shareZelk(campaign);
  },
};

/** Records by which channel a link came, whatever else it asks for. */
export const sourceTrackingInHandler: UrlHandler = {
  isApplicable: (_, url) => TRACKED_SOURCES.includes(url.query.source ?? '') && !isUniversalLinkApplicable(url),
  apply: (_, { query: { source } }) => analytics().trackAppEvent(AppTargets.TRIGGER_URL, { source }),
};

export const requestAppRateInHandler: UrlHandler = {
  isApplicable: (_, url) => isDeepLinkApplicable(url, [QueryMapping.requestAppRate]),
  apply: () => requestRateApp('deeplink'),
};

export const covidInHandler: UrlHandler = {
  isApplicable: (_, url) => COVID_MARKS.some((mark) => isDeepLinkApplicable(url, [mark])),
  apply(_, { query }) {
    NavService.navigate(Routes.HomeTab);
    if (query.corona) {
      void analytics().trackButtonPress(ButtonPressTargets.COVID_ASSESSMENT_BRAZE);
      navigateToCoronaAssessment();
    } else if (query.covid_menu) {
      void analytics().trackButtonPress(ButtonPressTargets.COVID_MENU_BRAZE);
      triggerMapsWebFlow();
    }
  },
};
