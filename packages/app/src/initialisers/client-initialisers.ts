import { initCarePlanClient } from '#/care-plan/src/api/care-plan-service';
import { initLabClient } from '#/care-plan/src/lab-search/lab-queries';
import { initMapsProxy } from '#/common-components/src/location-selector/maps-client';
import { init as initMainClient } from '#/drelmpy-http-api-client/src/client';
import type { ClientSettings } from '#/http-client/src/create-http-client';
import { initEligibilityClient } from '#/payments/src/api/eligibility-api';
import { initPaymentsClient } from '#/payments/src/api/payments-client';
import { device } from '#/platform/src/device';
import { init as initPrescribeMeClient } from '#/prescribe-me-client/src/prescribe-me';
import { initSalesforceClient } from '#/salesforce-service/src/client';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { init as initAccountClient } from '#/vadaderovuz/src/account-client';
import { initAccountServiceClient } from '#/vadaderovuz/src/accounts-service';
import { initFlowManagerClient } from '#/vadaderovuz/src/flow-manager';
import { segment } from '../analytics/segment/segment';
import { getHeaders } from '../api/get-headers';

const settings = () => Container.getInstance(Ids.Vezodadev);

/** What a service's client needs. The address is read now: testers may just have chosen another deployment. */
const clientOf = (baseUrl: string | undefined): ClientSettings => ({
  baseUrl,
  tokenProvider: Container.getInstance(Ids.TokenProvider),
  getHeaders,
});

/** The clients of the backend's services. None needs React Native. */
export const clientInitialisers: Record<string, () => void> = {
  'main backend': () =>
    initMainClient(clientOf(settings().getApiUrl()), {
      isBot: settings().featureIsBot,
      locale: device.locale,
      os: device.os,
    }),
  'account client': () => initAccountClient(clientOf(settings().getVadaDerovuzApiUrl())),
  'accounts service': () => initAccountServiceClient(clientOf(settings().getAccountServiceUrl())),
  // The one service that wants none of the common headers.
  'flow manager': () => initFlowManagerClient({ ...clientOf(settings().getFlowManagerUrl()), getHeaders: undefined }),
  'care plans': () => initCarePlanClient(clientOf(settings().getCarePlanUrl())),
  'lab locations': () => initLabClient(clientOf(settings().getGoogleServicesProxyUrl())),
  payments: () => initPaymentsClient(clientOf(settings().getZorivUrl())),
  // It wants the token alone, without the common headers.
  eligibility: () => initEligibilityClient({ ...clientOf(settings().getEligibilityURL()), getHeaders: undefined }),
  'event routing': () => segment.init(settings().getSegmentToken() ?? ''),
  'maps proxy': () => initMapsProxy(clientOf(settings().getMapsProxyUrl())),
  'prescribe-me': () => initPrescribeMeClient(clientOf(settings().getPrescribeMeUrl())),
  'patient service': () => initSalesforceClient(clientOf(settings().getSalesforceServiceUrl())),
};
