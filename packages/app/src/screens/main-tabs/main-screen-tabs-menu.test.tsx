/*
 * Drives the tab bar of the rendered app with a fake backend, and checks which tab is selected,
 * which screens are open and what was reported. Each test starts with a fresh login and render.
 * Opening a tab waits for the version request, so tests fail or hold that request to reach the
 * states between a press and the opened tab.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeEngagement } from '#/platform/src/engagement/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { EventTemplateNames } from '#/services/src/enumerations/event-template-names';
import { Routes } from '#/services/src/routes';
import { logIn, trackedEvents } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderApp } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';

const VERSION = 'GET /main/gosv';

beforeEach(async () => {
  await logIn('ana');
  await renderApp();
});

const trackedPresses = () => trackedEvents().filter(({ event }) => event === EventTemplateNames.BUTTONPRESS);
const pressTab = (name: string) => press(screen.getByRole('button', { name }));
/**
 * Reads the labels of all selected buttons, so a comparison with a list of one also proves that no
 * second tab is selected.
 */
const selected = () => screen.getAllByRole('button', { selected: true }).map((tab) => tab.props.accessibilityLabel);

test('a press opens the tab, reports it and asks for new cards', async () => {
  // The counter belongs to the shared fake, and starting the app may already have raised it.
  fakeEngagement.refreshes = 0;
  await pressTab('Care plan');
  expect(selected()).toEqual(['Care plan']);
  expect(NavService.getCurrentRoute()).toMatchObject({ key: 'care_plan_tab', params: { shouldRefreshData: true } });
  await pressTab('Care plan');
  // Two presses, one report: pressing the tab that is already open is neither tracked nor counted
  // as a refresh.
  expect(trackedPresses()).toMatchObject([
    { target: 'care_plan_tab', context: 'navigation_bar', ctaText: 'Care plan' },
  ]);
  expect(fakeEngagement.refreshes).toBe(1);
});

test('a version that is no longer served leads to the update, and nothing is reported', async () => {
  // The request itself succeeds with status 200; it is the version in the body that calls for the
  // update.
  backend.fail(VERSION, 200, { body: '99.0.0' });
  await pressTab('Chats');
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.UpdateZelk]);
  expect(trackedPresses()).toEqual([]);
});

test('a tab opens also while no service answers', async () => {
  // The pattern takes in the version request too, so a check that can't be made must not keep a
  // tab from opening.
  backend.fail('/*');
  await pressTab('Profile');
  expect([selected(), openScreens()]).toEqual([['Profile'], [Routes.MainScreenTabsMenu]]);
});

// Each row gives what happens during the wait, the screens that should be open afterwards and,
// where the tabs are still in front, the key of the expected tab.
test.each([
  ['another press', () => pressTab('Profile'), [Routes.MainScreenTabsMenu], 'profile_tab'],
  ['a change of mind', () => pressTab('Home'), [Routes.MainScreenTabsMenu], 'home_tab'],
  [
    'another screen',
    () => settle(() => NavService.navigate(Routes.UpdateZelk)),
    [Routes.MainScreenTabsMenu, Routes.UpdateZelk],
    undefined,
  ],
  ['a logout', () => settle(() => NavService.reset(Routes.Welcome)), [Routes.Welcome], undefined],
])('a tab that takes long to open gives way to %s', async (_, happen, screens, tab) => {
  // Holding the reply leaves "Chats" halfway open while the other event happens. Once released, it
  // must not undo what that event did.
  const release = backend.hold(VERSION);
  await pressTab('Chats');
  await happen();
  await release();
  expect(openScreens()).toEqual(screens);
  if (tab) expect(NavService.getCurrentScreenKey()).toBe(tab);
});

// The press on "Home" is still waiting when "Care plan" is pressed again, so the member never left
// the tab. That press must still load the plans anew, which takes the count from 1 to 2.
test('whoever comes back to the care plan before another tab has opened finds the newest one', async () => {
  const loads = () => backend.requests('GET /care-plan/v2/care-plans').length;
  await pressTab('Care plan');
  await waitFor(() => expect(loads()).toBe(1));
  const release = backend.hold(VERSION);
  await pressTab('Home');
  await pressTab('Care plan');
  await release();
  expect(selected()).toEqual(['Care plan']);
  await waitFor(() => expect(loads()).toBe(2));
});

test('the chats have a badge while the flag is on', async () => {
  expect(screen.queryByTestId('badge')).toBeNull();
  act(() => fakeFeatureFlagClient.set('enable-application-badge', true));
  expect(screen.getAllByTestId('badge')).toHaveLength(1);
});
