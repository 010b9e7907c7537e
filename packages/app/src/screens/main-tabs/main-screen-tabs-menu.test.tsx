import { act, fireEvent, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { init as initMainClient } from '#/drelmpy-http-api-client/src/client';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideService } from '#/services/src/testing/provide-service';
import { Themed } from '#/zelkui/src/test/themed';
import { network } from '../../routers/test/network';
import { store } from '../../store/store';
import { MainScreenTabsMenu } from './main-screen-tabs-menu';

const engagement = provideService(Ids.Appboy, { refreshContentCards: jest.fn() });
initMainClient({ baseUrl: 'http://backend.invalid' }, { isBot: false, locale: 'en-US', os: 'ios' });

const App = ({ children }: PropsWithChildren) => (
  <Themed>
    <Provider store={store}>{children}</Provider>
  </Themed>
);
const Plain = () => <Text>plain</Text>;

async function openTabs() {
  return renderApp(
    {
      [Routes.MainScreenTabsMenu]: { component: MainScreenTabsMenu },
      [Routes.AppChat]: { component: Plain },
      [Routes.Welcome]: { component: Plain },
      [Routes.UpdateZelk]: { component: Plain },
    },
    App,
  );
}

beforeEach(() => {
  network.reset({ '/gosv': '1.0.0' });
  jest.clearAllMocks();
});

const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const selected = () => screen.getAllByRole('button', { selected: true }).map((tab) => tab.props.accessibilityLabel);

test('a press opens the tab, reports it and asks for new cards', async () => {
  const { analytics } = await openTabs();
  await press('Care plan');
  expect(selected()).toEqual(['Care plan']);
  expect(NavService.getCurrentRoute()).toMatchObject({ key: 'care_plan_tab', params: { shouldRefreshData: true } });
  await press('Care plan');
  const report = { context: 'navigation_bar', ctaText: 'Care plan' };
  expect(analytics.trackButtonPress.mock.calls).toEqual([['care_plan_tab', report]]);
  expect(engagement.refreshContentCards).toHaveBeenCalledTimes(1);
});

test('a version that is no longer served leads to the update, and nothing is reported', async () => {
  const { analytics } = await openTabs();
  network.replies['/gosv'] = '99.0.0';
  await press('Chats');
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.UpdateZelk]);
  expect(analytics.trackButtonPress).not.toHaveBeenCalled();
});

test.each([
  ['another press', () => press('Profile'), [Routes.MainScreenTabsMenu], 'profile_tab'],
  ['a change of mind', () => press('Home'), [Routes.MainScreenTabsMenu], 'home_tab'],
  ['a chat', () => NavService.navigate(Routes.AppChat), [Routes.MainScreenTabsMenu, Routes.AppChat], undefined],
  ['a logout', () => NavService.reset(Routes.Welcome), [Routes.Welcome], undefined],
])('a tab that takes long to open gives way to %s', async (_, happen, screens, tab) => {
  await openTabs();
  const release = network.hold('/gosv');
  await press('Chats');
  await act(async () => happen());
  await act(async () => release());
  expect(openScreens()).toEqual(screens);
  if (tab) expect(NavService.getCurrentScreenKey()).toBe(tab);
});

test('the chats have a badge while the flag is on', async () => {
  await openTabs();
  expect(screen.queryByTestId('badge')).toBeNull();
  act(() => fakeFeatureFlagClient.set('enable-application-badge', true));
  expect(screen.getAllByTestId('badge')).toHaveLength(1);
});
