import { act } from '@testing-library/react-native';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { fakeLocation } from '#/platform/src/location/fake';
import { patientService } from '#/salesforce-service/src/patient-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { AppTargets } from '#/services/src/targets/app-targets';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { endSession } from '#/utils/src/async/session-scope';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { tryAskLocationPermissionAndUpdate } from './ask-location-permission';
import { getLocationPermissionsState } from './location-permission';
import { sendUserLocation } from './send-user-location';

const trackAppEvent = jest.fn();
const sent = jest.spyOn(api, 'sendUserLocation').mockResolvedValue();
const written = jest.spyOn(patientService, 'updateUserPatientProfile').mockRejectedValue(new Error('offline'));
const Blank = () => null;

beforeEach(async () => {
  jest.clearAllMocks();
  fakeConfiguration.switchEdition('pravel');
  fakeKeyValueStore.reset();
  fakeLocation.reset();
  fakeFeatureFlagClient.flags = { 'enable-location-skip-button': true };
  const screens = {
    [Routes.Welcome]: { component: Blank },
    [Routes.PopupModal]: { component: Blank, metadata: { isTransparentModal: true } },
  };
  const { analytics } = await renderApp(screens);
  const more = { trackAppEvent, trackDisclaimerView: jest.fn() };
  provideService(Ids.Analytics, { ...analytics, ...more });
  provideContent();
  Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
});

/** Answers the popup with the named callback, or closes it. */
async function ask(button?: 'onPressPrimary' | 'onPressSecondary') {
  const done = tryAskLocationPermissionAndUpdate();
  await act(async () => {});
  const wasAsked = openScreens()?.includes(Routes.PopupModal);
  const params: Record<string, unknown> = { ...NavService.getCurrentRoute()?.params };
  await act(async () => {
    const press = button && params[button];
    if (typeof press === 'function') press(() => NavService.back());
    else NavService.back();
  });
  await act(() => done);
  return wasAsked;
}

const coordinates = { zelk5CRecentLocationLatitude: 40.7128, zelk5CRecentLocationLongitude: -74.006 };
const none = { zelk5CRecentLocationLatitude: undefined, zelk5CRecentLocationLongitude: undefined };

test.each([
  ['a yes', 'onPressPrimary', 'granted', coordinates],
  ['a no', 'onPressSecondary', 'skipped', none],
  ['a popup without an answer', undefined, undefined, none],
] as const)('after %s the patient service hears what is known', async (_, button, stored, profile) => {
  expect(await ask(button)).toBe(true);
  expect(fakeKeyValueStore.items.get('DID_ACCEPT_LOCATION')).toBe(stored);
  expect(written).toHaveBeenCalledWith(profile);
  expect(await ask()).toBe(stored === undefined);
});

test('a logout while the popup is open writes to no profile', async () => {
  const done = tryAskLocationPermissionAndUpdate();
  await act(async () => {});
  endSession();
  await act(async () => NavService.reset(Routes.Welcome));
  await done;
  expect(written).not.toHaveBeenCalled();
});

test('only one edition asks', async () => {
  fakeConfiguration.switchEdition('zelk');
  expect(await ask()).toBe(false);
  expect(written).toHaveBeenCalledWith(none);
});

test('the backend gets the place and the whole millisecond, or analytics the reason why not', async () => {
  await sendUserLocation();
  expect(sent).not.toHaveBeenCalled();
  fakeLocation.status = 'granted';
  fakeLocation.position = { coords: { latitude: 1, longitude: 2 }, timestamp: 5.9 };
  await sendUserLocation();
  expect(sent).toHaveBeenCalledWith({ latitude: 1, longitude: 2, timestamp: 5 });
  fakeLocation.failure = 3;
  await sendUserLocation();
  expect(sent).toHaveBeenCalledTimes(1);
  expect(trackAppEvent.mock.calls).toEqual([[AppTargets.LOCATION_TIMEOUT]]);
});

test.each([
  ['ios', 'unavailable', 'skip'],
  ['android', 'unavailable', 'authorized'],
  ['ios', 'blocked', 'denied'],
  ['ios', 'denied', 'undetermined'],
] as const)('on %s the backend hears of "%s" as "%s"', async (os, status, word) => {
  fakeDevice.become({ os });
  fakeLocation.status = status;
  expect(await getLocationPermissionsState()).toBe(word);
  fakeDevice.reset();
});
