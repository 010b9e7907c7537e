import { init } from '#/drelmpy-http-api-client/src/client';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { provideService } from '#/services/src/testing/provide-service';
import { ORIGIN } from '#/testing/src/backend';
import { clearTimersAtEnd } from '#/testing/src/clear-timers-at-end';
import { until } from '#/testing/src/until';
import { settleOnce } from '#/utils/src/async/settle-once';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { initAccountServiceClient } from '#/vadaderovuz/src/accounts-service';
import { createBuildConfiguration } from '../../../../../configuration/create-build-configuration';
import { resetAll } from '../../../../../local-backend/src/core/seeded';
import { issueLogin } from '../../../../../local-backend/src/people/tokens';
import { mainTokenProvider } from '../../api/main-token-provider';
import { provideLoginService } from '../../services/live-services';
import { Content } from '../../utils/contentful/content';
import { getKey } from '../../utils/encryption-manager/get-key';
import { startWorkers } from '../start-workers';

/** What a test sees of the services around the store, and how it holds up the texts that each login loads. */
export const around = {
  analytics: { setUserIdentity: jest.fn(), trackButtonPress: jest.fn() },
  login: { login: jest.fn(), logout: jest.fn() },
  onboard: jest.fn(),
  texts: settleOnce<void>(),
};

/** The store with its workers against the local backend, from the first test of a file to its last. */
export function startApp(): void {
  clearTimersAtEnd();

  beforeAll(async () => {
    const build = createBuildConfiguration({ edition: 'zelk', environment: 'local', backend: ORIGIN, variables: {} });
    for (const [key, value] of Object.entries(build)) configuration.set(key, value);
    provideServices();
    const settings = { tokenProvider: mainTokenProvider, getHeaders: async () => ({}) };
    init({ ...settings, baseUrl: `${ORIGIN}/main` }, { isBot: false, locale: 'en-US', os: 'ios' });
    initAccountServiceClient({ ...settings, baseUrl: `${ORIGIN}/accounts` });
    const { workerMiddleware } = await import('../../store/store');
    startWorkers(workerMiddleware.startListening);
  });

  beforeEach(() => {
    resetAll();
    jest.clearAllMocks();
    around.analytics.setUserIdentity.mockResolvedValue(undefined);
    around.onboard.mockResolvedValue(undefined);
    around.texts = settleOnce();
    around.texts.resolve();
  });
}

function provideServices(): void {
  const content = Object.assign(new Content(), { fetchStaticContent: () => around.texts.promise });
  Container.registerProvider(Ids.Content, () => content);
  Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
  provideService(Ids.ChatExternals, { notifyException: () => {} });
  provideService(Ids.UserProvider, { userId: undefined });
  provideService(Ids.EncryptionManager, { getStoreKey: getKey });
  provideService(Ids.PerformanceAnalytics, { captureException: () => {} });
  provideService(Ids.Analytics, { ...around.analytics, shouldOverrideGeo: async () => false });
  provideService(Ids.Authentication, { navigateToDirectOnboarding: around.onboard });
  provideService(Ids.Pubnub, { deinit: () => {} });
  provideLoginService(around.login);
}

/** Whoever holds the phone agrees that somebody else takes their place. */
export async function agrees(): Promise<void> {
  await until(() => fakeAlerts.open.length);
  fakeAlerts.press('Change accounts');
}

/** What the identity service answers somebody who has shown who they are. Chloe has no birth date. */
export const signIn = (who: 'ana' | 'ben' | 'chloe') => issueLogin(who, 'drelm_app');
