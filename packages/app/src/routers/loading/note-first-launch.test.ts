import { configureStore } from '@reduxjs/toolkit';
import { fakeEngagement } from '#/platform/src/engagement/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { fakePushNotifications } from '#/platform/src/push-notifications/fake';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { setStoredLanguage } from '#/utils/src/locale/stored-language';
import { setFirstLaunchStatus } from '../../actions/auth';
import { FirstLaunchStatusEnum } from '../../store/chats/chats-state';
import { rootReducer } from '../../store/root-reducer';
import { dispatch, getState, setStore } from '../../store/store-holder';
import { noteFirstLaunch } from './note-first-launch';

let country: string | undefined;
const analytics = provideService(Ids.Analytics, {
  trackAppEvent: jest.fn(),
  shouldOverrideGeo: async () => true,
  getGeoOverride: async () => (country ? { country } : Promise.reject(new Error('no network'))),
});

beforeEach(() => {
  provideContent();
  setStore(configureStore({ reducer: rootReducer }));
  fakeKeyValueStore.reset();
  jest.clearAllMocks();
});

const status = () => getState().chatsNew.firstLaunchStatus;

test.each([
  ['the chosen language', 'es-US', 'MX', 'es-US'],
  ['English where the place is unknown', undefined, undefined, 'en-US'],
  ['the language of the place', undefined, 'MX', 'es-MX'],
])('the first launch takes %s', async (_, chosen, place, locale) => {
  if (chosen) await setStoredLanguage({ locale: chosen });
  country = place;
  fakePushNotifications.badge = 3;
  await noteFirstLaunch();
  expect(fakeEngagement.attributes.appLocale).toBe(locale);
  expect(getState().user.settings.locale).toBe(locale);
  expect(analytics.trackAppEvent.mock.calls).toEqual([['launch_first', { context: 'global' }]]);
  expect([status(), fakePushNotifications.badge]).toEqual([FirstLaunchStatusEnum.FIRST_LAUNCH, 0]);
});

test('the first launch is over at the next start after the app was left', async () => {
  await noteFirstLaunch();
  await noteFirstLaunch();
  expect(status()).toBe(FirstLaunchStatusEnum.FIRST_LAUNCH);
  dispatch(setFirstLaunchStatus(FirstLaunchStatusEnum.FIRST_LAUNCH_WAS_INACTIVE));
  await noteFirstLaunch();
  expect(status()).toBe(FirstLaunchStatusEnum.NOT_FIRST_LAUNCH);
  expect(analytics.trackAppEvent).toHaveBeenCalledTimes(1);
});
