import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import type { IntentType } from '#/wire/src/search';
import { infantAndToddlerIntent } from './intent-chats';
import { findIntentById, hostedSource, matchIntents, medicalChatSource } from './intent-sources';
import { type Intent, SpecificItemIds } from './known-intents';

const labels = (intents: Intent[]) => intents.map(({ label }) => label);

const intents: Intent[] = [
  { id: SpecificItemIds.OtherUrgentIssuePROD, label: 'Other urgent', type: 'intent' },
  { id: SpecificItemIds.OtherChronicIssuePROD, label: 'Other chronic', type: 'intent' },
  { id: '1', label: 'Sore throat', type: 'sav' },
  { id: '2', label: 'Thyroid', type: 'intent' },
];

test.each<[string, IntentType[] | undefined, string[]]>([
  ['THRO', undefined, ['Sore throat', 'Other chronic', 'Other urgent']],
  ['th', ['sav', 'condition'], ['Sore throat', 'Other urgent']],
  ['th', ['intent'], ['Thyroid', 'Other chronic']],
  ['th', ['condition'], []],
])('"%s" among %j', (query, types, found) => {
  expect(labels(matchIntents(intents, query, types))).toEqual(found);
});

describe('against the services', () => {
  beforeEach(() => logIn('ana'));

  test('the list of the medical chat service is fetched until it has arrived once', async () => {
    const search = medicalChatSource(undefined);
    backend.fail('GET /medical-chat/v1/intents', 500, { times: 1 });
    await expect(search('', false)).rejects.toThrow();
    await search('', false);
    backend.fail('GET /medical-chat/v1/intents');
    expect(labels(await search('cough', false))).toEqual(['Cough', 'Another concern']);
  });

  test('in the second design the app’s own catch-all row follows what was typed for', async () => {
    const search = hostedSource(undefined, true);
    expect(labels(await search('zzz', false))).toEqual(['Preparing for your visit']);
    expect(labels(await search('', false))).not.toContain('Preparing for your visit');
  });

  test('a hosted search that failed is no search without results', async () => {
    const search = hostedSource(undefined, true);
    const worksAgain = backend.fail('POST /clinical-search/api/v2/algolia');
    await expect(search('cough', false)).rejects.toThrow();
    worksAgain();
    expect(labels(await search('cough', false))).toContain('Cough');
  });

  test.each([true, false])('an intent is found by its id; hosted search: %s', async (isHosted) => {
    fakeFeatureFlagClient.flags = { 'enable-algolia-intent-search': isHosted };
    expect(labels(await findIntentById(['102', 'unknown']))).toEqual(['Cough']);
  });

  test('the intent for small children has a fallback', async () => {
    expect(labels(await infantAndToddlerIntent())).toEqual(['Care for a child under three']);
    backend.fail('GET /clinical-search/api/v2/intents');
    expect(labels(await infantAndToddlerIntent())).toEqual(['Infant & toddler']);
  });
});
