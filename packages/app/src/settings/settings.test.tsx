import { fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { Routes } from '#/services/src/routes';
import { appStore, logIn, trackedEvents } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { PartnerType } from '#/wire/src/editions';
import { updateUser } from '../actions/user/user-actions';
import { formatId } from './setting-values';
import { PellorPicker, SoundPicker } from './switch-rows';

const SAVE = 'PATCH /main/api/v2/users/me';

const settings = () => appStore.getState().user.settings;

beforeEach(() => logIn('ana'));

test.each([
  ['Imperial (lb, ft)', 'Metric (kg, cm)', SAVE, { unit_system: 'metric' }],
  ['English', 'Español', SAVE, { locale: 'es-US' }],
  ['English', 'Español', 'PATCH /accounts', { locale: 'es-US' }],
])('from %s to %s: a failure of %s says so, and the choice can be sent again', async (from, to, operation, saved) => {
  await renderRoute(Routes.Settings);
  await press(screen.getByText(from));
  await press(await screen.findByText(to));
  const mend = backend.fail(operation);
  await press(screen.getByText('Select'));
  expect(fakeAlerts.open).toMatchObject([{ title: 'Your choice was not saved' }]);
  expect(settings()).not.toMatchObject(saved);
  mend();
  await press(screen.getByText('Select'));
  expect(settings()).toMatchObject(saved);
});

test('a partner’s edition shows imperial units whatever is stored, and offers no others', async () => {
  configuration.set('PARTNER_TYPE', PartnerType.PRAVEL);
  appStore.dispatch(updateUser({ settings: { unit_system: 'metric' } }));
  await renderRoute(Routes.Settings);
  expect(screen.getByText('Imperial (lb, ft)')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /Imperial/ })).toBeNull();
});

test.each([
  ['Delete my account', /\/delete-account$/],
  ['Privacy policy', /\/privacy-policy\?language=en_US&lang=en$/],
])('"%s" opens its page', async (button, address) => {
  await renderRoute(Routes.Settings, { showLogout: true });
  await press(screen.getByText(button));
  expect(NavService.getCurrentRoute()?.params).toMatchObject({ uri: expect.stringMatching(address) });
});

test.each([
  ['pellor.sync.cancel', true, 'trv_sync_cancel'],
  ['pellor.sync.accept', false, 'trv_sync_confirm'],
])('switching the health plan’s updates off, and then %s', async (button, isOn, target) => {
  appStore.dispatch(updateUser({ settings: { pellorSync: true } }));
  await renderScreen(<PellorPicker />);
  await settle(() => fireEvent(screen.getByRole('switch'), 'valueChange', false));
  await press(await screen.findByTestId(button));
  expect(settings().pellorSync).toBe(isOn);
  expect(trackedEvents()).toContainEqual(expect.objectContaining({ target }));
});

test('the chat’s sound is switched off at the backend too', async () => {
  await renderScreen(<SoundPicker />);
  await settle(() => fireEvent(screen.getByRole('switch'), 'valueChange', false));
  expect([settings().chat_sound, backend.requests(SAVE).length]).toEqual([false, 1]);
});

test.each([
  ['5f0c1d2e3a77', '1d-2e-3a'],
  ['abcdef', 'ef--'],
  [undefined, ''],
])('the id %s reads %s', (id, code) => expect(formatId(id)).toBe(code));

test('an id that is too short for a code is shown whole', async () => {
  await renderRoute(Routes.Settings);
  expect(screen.getByText('ana')).toBeOnTheScreen();
});
