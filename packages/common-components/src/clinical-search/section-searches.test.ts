import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { medicalChat } from './medical-chat';
import {
  fetchAllergenClasses,
  fetchMedications,
  fetchRxNorms,
  fetchSurgeries,
  fetchZelkConditions,
} from './section-searches';

beforeEach(() => logIn('ana'));

describe.each([true, false])('second generation: %s', (isSecond) => {
  beforeEach(() => {
    fakeFeatureFlagClient.flags = { 'enable-clinical-search-v2': isSecond };
  });

  test.each([
    [fetchSurgeries, 'knee & repl#', { code: '179344006', display: 'Knee replacement' }],
    [fetchAllergenClasses, 'lat', { code: '300916003', display: 'Latex' }],
    [fetchMedications, 'ibu', { code: '5640', display: 'Ibuprofen', type: 'MEDICATION' }],
    [fetchRxNorms, 'ibu', { display: expect.stringContaining('Ibuprofen') }],
    [fetchZelkConditions, 'asth', { code: 'J45', display: 'Asthma' }],
  ])('%p finds "%s"', async (search, text, item) => {
    expect((await search(text, 0, 20))[0]).toMatchObject(item);
  });

  test('the next page begins where the shown results end', async () => {
    const pages = [...(await fetchMedications('', 0, 2)), ...(await fetchMedications('', 2, 2))];
    expect(pages).toEqual(await fetchMedications('', 0, 4));
  });
});

test('a text with "&" is one value', async () => {
  expect(await fetchSurgeries('zzz&knee', 0, 20)).toMatchObject([{ display: 'Knee replacement' }]);
});

test.each([
  ['fails', 500, {}],
  ['answers with another record', 200, { data: {} }],
])('a search for prescribed drugs that %s is no empty list', async (_, status, body) => {
  backend.fail('/clinical-search/api/v2', status, { body });
  await expect(fetchRxNorms('ibu', 0, 20)).rejects.toThrow();
});

test('the history belongs to the case only where the flag is on and there is one', async () => {
  backend.fail('/medical-chat/v2/conversation');
  await medicalChat.postMedicalHistory({ allergies: [{ code: '1', display: 'Latex' }] }, 'leo', 'case');
  fakeFeatureFlagClient.flags = { 'enable-visit-intake-medical-history-sync': true };
  const { allergies = [] } = (await medicalChat.getMedicalHistory('leo')).data;
  expect(allergies.map(({ codes }) => codes?.[0]?.display)).toEqual(['Penicillin', 'Latex']);
  await expect(medicalChat.getMedicalHistory('leo', 'case')).rejects.toThrow();
});
