// The store needs the services.
import '#/app/src/registrations/plain-registrations';

import { clear } from '#/app/src/actions/auth';
import { setIdentityData } from '#/app/src/actions/user/user-actions';
import { AppAnalytics } from '#/app/src/analytics/app-analytics';
import { setLogoutHandler } from '#/app/src/api/logout-handler';
import { clientInitialisers } from '#/app/src/initialisers/client-initialisers';
import { noteFirstScreen } from '#/app/src/loader/first-screen';
import { loadContentful } from '#/app/src/loader/load-contentful';
import { stopWriting } from '#/app/src/store/state-writer';
import { store, workerMiddleware } from '#/app/src/store/store';
import { Content } from '#/app/src/utils/contentful/content';
import { drelmContentful } from '#/app/src/utils/contentful/content-store';
import { tokens } from '#/app/src/utils/encryption-manager/tokens';
import { endExpiredSession } from '#/app/src/utils/logout/end-expired-session';
import { logout } from '#/app/src/utils/logout/logout';
import { loadUser } from '#/app/src/workers/replace-user';
import { startWorkers } from '#/app/src/workers/start-workers';
import { hasCompleteProfile, takeInMember } from '#/app/src/workers/take-in-member';
import { api } from '#/drelmpy-http-api-client/src/api';
import { fakeContentService } from '#/platform/src/content-service/fake';
import { fakeCrashReporter } from '#/platform/src/crash-reporter/fake';
import { fakeLogCollection } from '#/platform/src/log-collection/fake';
import { Container } from '#/services/src/container';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import type { ReadText } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { endSession, inThisSession } from '#/utils/src/async/session-scope';
import { ld } from '#/utils/src/feature-flags/ld';
import { memberProvider } from '#/utils/src/members/member-provider';
import { clientOf, issueLogin } from '../../../local-backend/src/people/tokens';
import { withBackendAddress } from '../../../local-backend/src/services/content/backend-address';
import { changesSince } from '../../../local-backend/src/services/content/content-store';
import { backend, ORIGIN } from './backend';
import { adoptFakes, resetPlatform } from './reset-platform';
import { settle } from './settle';

// The app without its screens, and so without React Native. A test file that imports this module begins every test
// logged out, with the real services, clients, texts and store, a newly seeded backend and the platform's fakes reset.

const missingTexts = new Set<string>();
let closeScreens = () => {};
let events: Array<AnalyticsProperties & { event: string }> = [];

/**
 * Makes one of the backend's people the user, with their chats and family: "ana", "ben", "chloe", "diego". They log in as
 * the edition's members do.
 */
export async function logIn(person: string): Promise<void> {
  const client = clientOf(Container.getInstance(Ids.Vezodadev).getPartnerType());
  const { access_token, refresh_token, identity_tokens } = await issueLogin(person, client);
  await tokens.setAccountsTokens(access_token, refresh_token);
  await tokens.setIdentityTokens(identity_tokens.access_token, identity_tokens.refresh_token);
  await loadUser(inThisSession());
  if (hasCompleteProfile()) takeInMember();
  await ld.updateContext('user', `user-${person}`, { id: person });
  await memberProvider.addMembersToStore();
  memberProvider.setMainMemberActive();
  await settle();
}

/** Takes every way to log in from the member. */
export const becomeGuest = (): Promise<void> =>
  settle(() =>
    store.dispatch(
      setIdentityData({
        login_email: '',
        unverified_login_email: '',
        login_phone: '',
        login_password: false,
        ac_id: '',
      }),
    ),
  );

/** For tests of features, which may not import the app. */
export const appStore = store;

export const logOut = (): Promise<void> => settle(logout);

/** What the app has tracked in this test, oldest first, before each service gave it its own form. */
export const trackedEvents = () => [...events];

/** What the app has logged as an error or told the crash reporter in this test. */
export const reportedErrors = (): Array<{ message: string; details: unknown }> => [
  ...fakeLogCollection.lines
    .filter(({ level }) => level === 'error')
    .map(({ message, data }) => ({ message, details: data })),
  ...fakeCrashReporter.reports.map(({ error, details }) => ({ message: String(error), details })),
];

/** Screen tests say how their screens go before the app forgets what these show. */
export function closeScreensBy(close: () => void): void {
  closeScreens = close;
}

adoptFakes('fake.ts');

beforeEach(async () => {
  resetPlatform();
  recordAnalytics();
  noteMissingTexts();
  for (const initialise of Object.values(clientInitialisers)) initialise();
  setLogoutHandler(endExpiredSession);
  drelmContentful.change({ locale: 'en-US', gender: 'male', staticContent: undefined });
  store.dispatch(clear());
  startWorkers(workerMiddleware.startListening);
  await ld.initLaunchDarkly('');
  await loadTexts();
  Container.getInstance(Ids.EncryptionManager).setEncryptionPublicKey(
    (await api.getDataEncryptionPublicKeyFromServer()) ?? '',
  );
});

// Replies that are still held reach an app that has forgotten the member.
afterEach(async () => {
  closeScreens();
  endSession();
  workerMiddleware.clearListeners();
  Container.getInstance(Ids.Pubnub).deinit();
  await tokens.clearTokens().catch(() => undefined);
  await ld.deleteContext('user').catch(() => undefined);
  await backend.reset();
  await stopWriting();
  if (missingTexts.size) {
    const keys = [...missingTexts].join(', ');
    throw new Error(`Read without a default, but not in local-backend/src/services/content/texts: ${keys}`);
  }
});

function recordAnalytics(): void {
  events = [];
  const analytics = new AppAnalytics();
  const { logEvent } = analytics;
  const record: typeof logEvent = (event, properties) => {
    events.push({ ...properties, event });
    return logEvent(event, properties);
  };
  Object.assign(analytics, { logEvent: record });
  Container.registerProvider(Ids.Analytics, () => analytics);
}

/** Also finds the keys that are put together while the app runs, which no reading of the sources does. */
function noteMissingTexts(): void {
  missingTexts.clear();
  const content = new Content();
  for (const reader of ['getString', 'getLongString'] as const) {
    const read: ReadText<never> = content[reader];
    const noting: typeof read = (key, ...rest) => {
      const text = read(key, ...rest);
      if (text === undefined && key) missingTexts.add(key);
      return text;
    };
    Object.assign(content, { [reader]: noting });
  }
  Container.registerProvider(Ids.Content, () => content);
}

async function loadTexts(): Promise<void> {
  const { changed, token } = changesSince();
  const records = withBackendAddress(changed, ORIGIN);
  fakeContentService.answer = {
    entries: records.filter(({ sys }) => sys.type === 'Entry'),
    assets: records.filter(({ sys }) => sys.type === 'Asset'),
    deletedEntries: [],
    deletedAssets: [],
    nextSyncToken: token,
  };
  await noteFirstScreen();
  await loadContentful();
}
