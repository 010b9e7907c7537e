import { fireEvent, screen } from '@testing-library/react-native';
import { fakeLocation } from '#/platform/src/location/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';

const SLOW = { timeout: 20_000 };

beforeEach(async () => {
  fakeLocation.position = { coords: { latitude: 42.3601, longitude: -71.0589 }, timestamp: 0 };
  await logIn('ana');
  await renderRoute(Routes.LabOverview, { startPage: 'Search' });
});

const searchAroundMe = async () => press(await screen.findByTestId('my_location', {}, SLOW));

test('laboratories around the member are listed, chosen on the map, and opened', async () => {
  await searchAroundMe();
  const near = await screen.findByRole('button', { name: 'Harbor Labs Boston 40 Court St' }, SLOW);
  expect(screen.queryByText('Harbor Labs Worcester')).toBeNull();
  const marker = screen.getByLabelText('Marker: Harbor Labs Boston');
  await press(marker);
  expect(marker).toBeSelected();
  await press(marker);
  expect(marker).not.toBeSelected();

  backend.fail('POST /maps/graphql', 'offline', { times: 1 });
  await press(near);
  await press(await screen.findByText('Try again', {}, SLOW));
  expect(screen.getAllByText('7:00 AM – 3:00 PM')).toHaveLength(5);
});

test('whoever refuses the location is led to the settings, and a failed search can be repeated', async () => {
  fakeLocation.answer = 'blocked';
  await searchAroundMe();
  expect(await screen.findByText('Open the settings', {}, SLOW)).toBeOnTheScreen();
  fakeLocation.status = 'granted';
  backend.fail('POST /google-services', 500, { times: 1 });
  await searchAroundMe();
  await press(screen.getByText('Try again'));
  expect(screen.getByText('Harbor Labs Boston')).toBeOnTheScreen();
});

test('where there is no laboratory at all, a chosen distance leaves that on the page', async () => {
  fakeLocation.position = { coords: { latitude: 10, longitude: -150 }, timestamp: 0 };
  await searchAroundMe();
  await press(await screen.findByText('Search farther away', {}, SLOW));
  await press(screen.getByTestId('wheelpicker-submit'));
  expect(screen.getByText('There is no lab within this distance.')).toBeOnTheScreen();
});

test('places are suggested for what was typed last', async () => {
  const field = await screen.findByLabelText(/Search by address/, {}, SLOW);
  await settle(() => fireEvent.changeText(field, 'har'));
  await settle(() => fireEvent.changeText(field, 'beac'));
  expect(await screen.findByTestId('autocomplete_suggestion_0', {}, SLOW)).toHaveTextContent(
    '210 Beacon St, Boston, MA',
  );
  expect(backend.requests('POST /maps')).toHaveLength(1);
});
