import { act, fireEvent, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { init as initMainClient } from '#/drelmpy-http-api-client/src/client';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { appTracking, fakeAppTracking } from '#/platform/src/app-tracking/fake';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { Themed } from '#/zelkui/src/test/themed';
import { network } from '../../routers/test/network';
import { type LaunchCampaigns, setLaunchCampaignLookUp } from '../../services/onboarding/launch-campaigns';
import { store } from '../../store/store';
import { WelcomePage } from './welcome-page';

initMainClient({ baseUrl: 'http://backend.invalid' }, { isBot: false, locale: 'en-US', os: 'ios' });

const Around = ({ children }: PropsWithChildren) => (
  <Themed>
    <Provider store={store}>{children}</Provider>
  </Themed>
);
const Plain = () => null;

beforeEach(() => {
  fakeConfiguration.reset();
  fakeFeatureFlagClient.flags = {};
  fakeAppTracking.reset();
  fakeAlerts.reset();
  network.reset({ '/gosv': '0.0.1' });
  provideContent();
  provideService(Ids.ATT, { requestPermission: appTracking.request });
  setLaunchCampaignLookUp(async () => undefined);
});

async function openWelcome(edition = 'zelk', hasDebugInfo = false) {
  fakeConfiguration.switchEdition(edition);
  configuration.set('ZELK_FEATURES_DEBUG_INFO', String(hasDebugInfo));
  const release = network.hold('/gosv');
  const app = await renderApp(
    {
      [Routes.Welcome]: { component: WelcomePage },
      [Routes.UnifiedLogin]: { component: Plain },
      [Routes.DebugInformation]: { component: Plain },
    },
    Around,
  );
  await act(async () => {
    release();
    await settle();
  });
  return app;
}

const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));

test('two taps open the login once, whatever the answer about tracking', async () => {
  fakeAppTracking.answer = false;
  const { analytics } = await openWelcome();
  const login = screen.getByTestId('welcome.login');
  await act(async () => {
    fireEvent.press(login);
    fireEvent.press(login);
  });
  expect(openScreens()).toEqual([Routes.Welcome, Routes.UnifiedLogin]);
  expect(analytics.trackButtonPress.mock.calls).toEqual([['login']]);
  expect(fakeAppTracking.requests).toBe(1);
});

test.each<[LaunchCampaigns, boolean, boolean]>([
  [{ web_account_creation_phone: true }, true, false],
  [{ web_account_creation: true, behavioral_health: true }, true, false],
  [{ behavioral_health: true }, false, true],
  [{ behavioral_health: false }, false, false],
])('somebody whom %j brought', async (campaigns, isGreeted, signsUp) => {
  setLaunchCampaignLookUp(() => new Promise((resolve) => setTimeout(resolve, 0, campaigns)));
  // A partner's sign-up asks for no terms first.
  await openWelcome('wendril');
  expect(openScreens()?.at(-1)).toBe(signsUp ? Routes.UnifiedLogin : Routes.Welcome);
  if (signsUp) return;
  await openWelcome();
  expect(!!screen.queryByText('welcomepage.enroll_and_connect')).toBe(isGreeted);
});

test.each(['zelk', 'pravel'])('a version that is too old gets no further in %s', async (edition) => {
  network.replies['/gosv'] = '99.0.0';
  await openWelcome(edition);
  expect(screen.getByTestId('update_zelk')).toBeTruthy();
  expect(screen.queryByTestId('welcome')).toBeNull();
});

test.each([
  ['invite#24', true],
  ['INVITE#24', true],
  ['Invite#24 ', false],
  ['', false],
])('the invitation "%s" opens a new service: %s', async (code, opens) => {
  provideContent({ 'friends.family.gate.code': 'Invite#24' });
  fakeFeatureFlagClient.flags['enable-friends-family-gate'] = true;
  await openWelcome('pravel');
  expect(screen.queryByTestId('sign-in-button')).toBeNull();
  await act(async () => fireEvent.changeText(screen.getByLabelText('Code'), code));
  await act(async () => fireEvent(screen.getByLabelText('Code'), 'submitEditing'));
  expect(!!screen.queryByTestId('sign-in-button')).toBe(opens);
  expect(fakeAlerts.open.map(({ title }) => title)).toEqual(opens ? [] : ['Invalid Code']);
});

test('as long as nobody has set a code, no invitation opens the service', async () => {
  provideContent({ 'friends.family.gate.code': '' });
  fakeFeatureFlagClient.flags['enable-friends-family-gate'] = true;
  await openWelcome('wendril');
  await act(async () => fireEvent.press(screen.getByText('common.submit')));
  expect(fakeAlerts.open).toHaveLength(1);
  expect(screen.queryByTestId('sign-in-button')).toBeNull();
});

test('testers become employees by a second quick press on the logo', async () => {
  await openWelcome('zelk', true);
  for (const isEmployee of [false, true]) {
    await press('welcome.employee.login');
    expect(!!store.getState().user.isEmployee).toBe(isEmployee);
    expect(!!screen.queryByText('Connected as Drelm Health employee.')).toBe(isEmployee);
  }
  await openWelcome('pravel', true);
  await press('debug-logo');
  await press('debug-logo');
  expect(openScreens()).toEqual([Routes.Welcome, Routes.DebugInformation]);
});
