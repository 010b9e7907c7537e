/*
 * Runs the debug tools against the fake backend, alerts and identity inquiry, and reads the
 * outcome from alerts, store and configuration. Tests of a button go through runAction, which
 * opens the debug screen by its route and presses the button by its title. The remaining ones
 * render the address panel or the geo screen and check what ends up stored.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { api } from '#/drelmpy-http-api-client/src/api';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeIdentityInquiry } from '#/platform/src/identity-inquiry/fake';
import { keyValueStore } from '#/platform/src/key-value-store';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { redurivoreGovernmentIdTemplate } from '#/utils/src/flow-manager/persona-inquiry';
import { setChats } from '../actions/chats';
import { dispatch, getState } from '../store/store-holder';
import { getGeoOverride, shouldOverrideGeo, storeGeoOverride } from '../utils/geo-override/geo-override';
import { setUpBackendAddresses } from './backend-addresses';
import { BackendModifier } from './backend-modifier';

/**
 * Lists the alerts that are still open, so an earlier one counts until it is pressed or the fake
 * is reset.
 */
const alertTitles = () => fakeAlerts.open.map(({ title }) => title);

/**
 * The screen's module is loaded lazily, so the button has to be waited for with findByText.
 */
async function runAction(title: string): Promise<void> {
  await renderRoute(Routes.DebugInformation);
  await press(await screen.findByText(title));
}

// Stands first: the set-up runs once, with the first welcome screen.
test('a stored main backend is taken up again, and an emptied field returns to the build’s own', async () => {
  // Noted before the set-up puts the stored address in its place.
  const own = configuration.get('ZELK_API_URL');
  await keyValueStore.setItem('@@DRELM/API_URL', 'https://other.invalid');
  await setUpBackendAddresses();
  expect(configuration.get('ZELK_API_URL')).toBe('https://other.invalid');

  await renderScreen(<BackendModifier />);
  fireEvent.changeText(screen.getByDisplayValue('https://other.invalid'), '');
  await press(screen.getByText('Use'));
  expect(alertTitles()).toEqual(['OK. server URL is now reset']);
  // Emptying the field writes the build's address into the store as well; the entry is not
  // deleted.
  expect([configuration.get('ZELK_API_URL'), await keyValueStore.getItem('@@DRELM/API_URL')]).toEqual([own, own]);
});

test('a deleted user is logged out; one who could not be deleted stays', async () => {
  await logIn('ben');
  // The wildcard covers whichever service gets the deletion, and times: 1 lets the second press
  // through.
  backend.fail('DELETE /*', 500, { times: 1 });
  await runAction('Delete this user');
  expect(alertTitles()).toEqual(['Error occured while deleting identity user']);
  // Clears the error alert, so the next list holds only what the second press raised.
  fakeAlerts.reset();

  await press(screen.getByText('Delete this user'));
  expect(alertTitles()).toEqual(['Succesful Delete']);
  // The logout hangs on this button: until it is pressed, the deletion alone leaves the session as
  // it was.
  await settle(() => fakeAlerts.press(Container.getInstance(Ids.Content).getString('common.ok', 'Ok')));
  expect(Container.getInstance(Ids.UserProvider).userId).toBeFalsy();
});

// The last column is the chat's isHidden afterwards. A refused removal leaves false, since the
// chat was hidden and then shown again; after a successful one the chat is gone from the store,
// which gives undefined.
test.each([
  ['ana', true, [], false],
  ['ana', false, ['PC chat has been removed'], undefined],
  ['ben', false, ['No PC chat can be found'], undefined],
])('removing the primary-care chat of %s, refused: %s', async (person, isRefused, titles, isHidden) => {
  await logIn(person);
  // The handler looks for the chat in the store, so the store is filled before the button is
  // pressed.
  dispatch(setChats((await api.getHomepage()).cases ?? []));
  if (isRefused) backend.fail('DELETE /main/api/v2/chats');
  await runAction('Remove the primary-care chat');
  expect(alertTitles()).toEqual(titles);
  expect(getState().chatsNew.byId['chat-visit-next-week']?.isHidden).toBe(isHidden);
});

test('the identity inquiry says how it ended', async () => {
  await runAction('Run the identity inquiry');
  const [inquiry] = fakeIdentityInquiry.started;
  expect(inquiry?.template).toBe(redurivoreGovernmentIdTemplate());
  // The test ends the inquiry by hand, in two ways, and each has to raise its own alert.
  inquiry?.onError({ message: 'No camera' });
  inquiry?.onCancel();
  expect(alertTitles()).toEqual(['No camera', 'persona canceled']);
});

test('the geo screen shows the stored place, and stores the switch when it is left', async () => {
  await storeGeoOverride(true, 'MX');
  await renderRoute(Routes.GeoConfig);
  await screen.findByTestId('selected.geo.MX');
  fireEvent(screen.getByTestId('geo.toggle'), 'valueChange', false);
  // Unmounting is what triggers the write, and settle lets it finish before the values are read.
  await settle(() => screen.unmount());
  // Switching the override off keeps the country, so MX is still stored beside false.
  expect([await shouldOverrideGeo(), (await getGeoOverride()).country]).toEqual([false, 'MX']);
});
