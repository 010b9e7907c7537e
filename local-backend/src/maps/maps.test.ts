/*
 * Sends requests to the maps and pharmacy routes through the test client and checks the replies
 * against the seeded data. A new token for ana is issued before each test, after the reset, and
 * the requests use it. The GraphQL cases run from a table, while the ZIP code test also reads the
 * stores directly to check that codes and states agree.
 */
import { AutoCompleteTypes } from '#/wire/src/search';
import { US_STATES } from '#/wire/src/states';
import { resetAll } from '../core/seeded';
import { send } from '../core/test-client';
import { issuePair } from '../people/tokens';
import { pharmaciesNear } from './schema/pharmacy-queries';
import { pharmacies } from './stores';
import { stateOfZipCode } from './zip-states';

let token: string;

beforeEach(async () => {
  resetAll();
  token = (await issuePair('ana', 'drelm_app', 'main')).access_token;
});

const ask = async (query: string, variables = {}) =>
  (await send('POST /maps/graphql', { token, body: { query, variables } })).reply;
/**
 * Strings, because the queries declare coordinates as String!.
 */
const boston = { latitude: '42.3572', longitude: '-71.0489' };

test.each<[string, string, object, object]>([
  [
    'suggests addresses',
    'query Q($searchTerm: String!, $limit: Int!) { autocomplete(input: {searchTerm: $searchTerm, limit: $limit}) { results { mainText } } }',
    { searchTerm: 'bos', limit: 1 },
    { autocomplete: { results: [{ mainText: '12 Harbor St' }] } },
  ],
  [
    'finds the address at a position',
    'query Q($latitude: String!, $longitude: String!, $limit: Int!) { reverseGeocode(input: {latitude: $latitude, longitude: $longitude, limit: $limit}) { results { fullAddress } } }',
    { latitude: '42.3660', longitude: '-71.1019', limit: 1 },
    { reverseGeocode: { results: [{ fullAddress: '48 Maple Ave, Cambridge, MA 02139' }] } },
  ],
  [
    'finds laboratories within the radius, the nearest first',
    'query Q($latitude: String!, $longitude: String!, $limit: Int!, $radius: Int!) { providerLocationsNearby(input: {latitude: $latitude, longitude: $longitude, limit: $limit, radius: $radius}) { name } }',
    { ...boston, limit: 25, radius: 20 },
    { providerLocationsNearby: [{ name: 'Harbor Labs Boston' }, { name: 'Harbor Labs Cambridge' }] },
  ],
  [
    'knows no hours of a store that it does not know',
    'query Q($latitude: String!, $longitude: String!, $name: String!) { hoursOfOperation(input: {latitude: $latitude, longitude: $longitude, name: $name}) { operatingHoursText } }',
    { ...boston, name: 'Elsewhere' },
    { hoursOfOperation: null },
  ],
])('the maps service %s', async (_, query, variables, data) => {
  // The whole reply is compared, so one with errors beside the data fails as well.
  expect(await ask(query, variables)).toEqual({ data });
});

test('every ZIP code is found, in its state, and some pharmacies with it', async () => {
  const search = async (searchTerm: string) =>
    (
      await send('POST /maps/google-maps-proxy/autocomplete', {
        token,
        body: { searchTerm, types: [AutoCompleteTypes.zipcode] },
      })
    ).reply.results;
  for (const [zip, state] of [
    ['10001', 'NY'],
    ['02114', 'MA'],
    ['61701', 'IL'],
    ['20190', 'VA'],
    ['99999', 'AK'],
  ]) {
    const [{ location }] = await search(zip!);
    const near = pharmaciesNear(location.zipcode, location.state);
    // Two states are checked: that of the place found and that of the first pharmacy near it. With
    // no pharmacy near, the second is undefined and the test fails.
    expect([location, near[0]?.state]).toEqual([{ zipcode: zip, state }, state]);
  }
  // Comparing the filtered list with an empty one shows the offending entries on failure. First
  // come pharmacies whose ZIP code lies in another state, then states without a pharmacy.
  expect(pharmacies.filter(({ zipCode, state }) => stateOfZipCode(zipCode) !== state)).toEqual([]);
  expect(US_STATES.filter(({ value }) => !pharmacies.some(({ state }) => state === value))).toEqual([]);
});

test('a query that does not fit the schema gets its errors', async () => {
  // The results have no field price, so the query is refused before it runs, and the reply has
  // errors but no data.
  expect(await ask('{ autocomplete { results { price } } }')).toEqual({
    errors: expect.arrayContaining([expect.objectContaining({ message: expect.stringContaining('price') })]),
  });
});

test('pharmacies are those near the ZIP code, and a patient’s own are kept, the default first', async () => {
  const find = async (area: string) =>
    (await send(`GET /prescribe-me/api/v1/pharmacy/search?${area}`, { token })).reply.Items.map(
      ({ StoreName }: { StoreName: string }) => StoreName,
    );
  expect(await find('zip=02110&state=MA')).toEqual(['Harbor Pharmacy', 'Beacon Hill Drugs', 'Maple Avenue Pharmacy']);
  // The ZIP code and the state must agree: a Massachusetts code with TX finds nothing, and neither
  // does a ZIP code that is no number.
  expect([await find('zip=02110&state=TX'), await find('zip=no&state=')]).toEqual([[], []]);
  expect((await find('zip=02114&state=MA'))[0]).toBe('Beacon Hill Drugs');

  const own = '/prescribe-me/api/v1/patient/ana/pharmacy';
  const choose = async (pharmacyId: number) =>
    (await send(`PUT ${own}`, { token, body: { pharmacyId, isDefault: true } })).status;
  // The calls run in this order. Choosing 102 takes the default from 101, and the unknown 999
  // gives 404 and adds nothing, as the list below shows.
  expect([await choose(101), await choose(102), await choose(999)]).toEqual([200, 200, 404]);
  expect((await send(`GET ${own}`, { token })).reply.Items).toMatchObject([
    { PharmacyId: 102, IsDefault: true },
    { PharmacyId: 101, IsDefault: false },
  ]);
  // The token is ana’s, so a request for ben’s pharmacies is refused.
  expect((await send('GET /prescribe-me/api/v1/patient/ben/pharmacy', { token })).status).toBe(403);
});
