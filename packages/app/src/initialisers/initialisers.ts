import { setSupportedPickers } from '#/common-components/src/pickers/supported-pickers';
import { init as initMainClient } from '#/drelmpy-http-api-client/src/client';
import type { ClientSettings } from '#/http-client/src/create-http-client';
import { cardProcessor } from '#/platform/src/card-processor';
import { crashReporter } from '#/platform/src/crash-reporter';
import { device } from '#/platform/src/device';
import { initSalesforceClient } from '#/salesforce-service/src/client';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { init as initAccountClient } from '#/vadaderovuz/src/account-client';
import { initAccountServiceClient } from '#/vadaderovuz/src/accounts-service';
import { initFlowManagerClient } from '#/vadaderovuz/src/flow-manager';
import { PickerType } from '#/wire/src/profile';
import { setDefaultLinkHandler } from '#/zelkui/src/links/link-handler';
import { segment } from '../analytics/segment/segment';
import { getHeaders } from '../api/get-headers';
import { defaultLinkHandler } from './default-link-handler';
import { LanguagePicker } from './pickers/language-picker';
import { UnitsPicker } from './pickers/units-picker';

const settings = () => Container.getInstance(Ids.Vezodadev);

/** What a service's client needs. The address is read now: testers may just have chosen another deployment. */
const clientOf = (baseUrl: string | undefined): ClientSettings => ({
  baseUrl,
  tokenProvider: Container.getInstance(Ids.TokenProvider),
  getHeaders,
});

/** What has to stand before the first screen, by name and in this order. */
export const initialisers: Record<string, () => unknown> = {
  'crash reporter': () => crashReporter.start(configuration.get('ZELK_SENTRY_DSN'), configuration.environment),
  'links in texts': () => setDefaultLinkHandler(defaultLinkHandler),
  pickers: () =>
    setSupportedPickers({
      [PickerType.LANGUAGE_PICKER]: LanguagePicker,
      [PickerType.MEASUREMENT_UNITS_PICKER]: UnitsPicker,
    }),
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
  'event routing': () => segment.init(settings().getSegmentToken() ?? ''),
  'patient service': () => initSalesforceClient(clientOf(settings().getSalesforceServiceUrl())),
  'card processor': () => cardProcessor.start(settings().stripeKey ?? '', 'merchant.identifier'),
};
