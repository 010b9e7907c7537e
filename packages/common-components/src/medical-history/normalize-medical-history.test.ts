import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { logIn } from '#/testing/src/app';
import type { HistoryEntry, ServerHistory } from '#/wire/src/medical-history';
import { getDrelmpyPayload, getHistoryChanges } from './history-changes';
import { NONE_ITEMS } from './history-items';
import { normalizeMedicalHistory } from './normalize-medical-history';

beforeEach(() => logIn('ana'));

const coded = (display: string) => ({ code: display.toLowerCase(), display });
const entry = (display: string, fields: HistoryEntry = {}): HistoryEntry => ({ codes: [coded(display)], ...fields });
const namesIn = (history: ServerHistory) =>
  Object.values(normalizeMedicalHistory(history)).flatMap((items) =>
    Array.isArray(items) ? items.map(({ display }) => display) : [],
  );

test.each<[string, ServerHistory, plain: unknown[], resolved: unknown[]]>([
  ['statements win', { medications: [entry('Old')], medication_statements: [entry('New')] }, ['New'], ['New']],
  [
    'a family without problems comes last',
    { family_histories: [{}, { condition: [{ coding: [coded('Gout')], text: 'Gouty toe' }] }] },
    ['Gout', 'No known problems'],
    ['Gouty toe', 'No known problems'],
  ],
  [
    'placeholders for allergies',
    { allergies: [entry('Patient not asked'), entry('Nuts', { text: 'Not on File' }), {}] },
    ['Patient not asked', 'Nuts'],
    [],
  ],
  [
    'conditions that are over, or only written out',
    { conditions: [entry('Acne', { clinical_status: [{ code: 'inactive' }] }), { text: 'Migraine' }] },
    ['Acne', 'Migraine'],
    ['Migraine'],
  ],
])('%s', (_, history, plain, resolved) => {
  expect(namesIn(history)).toEqual(plain);
  fakeFeatureFlagClient.flags = { 'enable-medical-history-display-resolution': true };
  expect(namesIn(history)).toEqual(resolved);
});

test.each([
  ['problem-list-item', 'confirmed', 'relapse', 'relapse'],
  ['problem-list-item', 'provisional', 'active', undefined],
  ['problem-list-item', 'confirmed', 'inactive', undefined],
  ['encounter-diagnosis', 'confirmed', 'active', undefined],
])('a condition that is %s, %s and %s has the status %s', (category, verified, clinical, status) => {
  const fields = {
    category: [category],
    verification_status: [{ code: verified }],
    clinical_status: [{ code: clinical }],
  };
  const history = { conditions: [entry('Asthma', fields)] };
  expect(normalizeMedicalHistory(history).conditions[0]?.status).toBeUndefined();
  fakeFeatureFlagClient.flags = { 'medical-history-status-condition': true };
  expect(normalizeMedicalHistory(history).conditions[0]?.status).toBe(status);
});

test('a save holds only what is new, and "none" counts as nothing added', () => {
  const saved = normalizeMedicalHistory({ allergies: [entry('Nuts')], observations: { tobacco: { key: 'tobacco' } } });
  const history = {
    ...saved,
    allergies: [...saved.allergies, coded('Latex')],
    procedures: [NONE_ITEMS.procedures],
    family_histories: [coded('Gout'), coded('Asthma')],
    conditions: [coded('Not asked about')],
  };
  const changes = getHistoryChanges(history, ['allergies', 'procedures', 'family_histories', 'observations']);
  expect(changes).toEqual({
    allergies: [coded('Latex')],
    procedures: [NONE_ITEMS.procedures],
    family_histories: [
      { conditions: history.family_histories, relationship: expect.objectContaining({ code: '125677006' }) },
    ],
    observations: [{ key: 'tobacco' }],
  });
  expect(getDrelmpyPayload(changes).changes).toEqual({
    allergies: { added: 1 },
    procedures: { added: 0 },
    family_histories: { added: 2 },
    observations: { added: 1 },
  });
});
