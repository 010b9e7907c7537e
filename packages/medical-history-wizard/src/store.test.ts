/*
 * Runs the wizard's `Store` against a simulated backend and checks which replies become its data
 * and which failures raise an alert. A load counts only while its member is still the current one,
 * so the tests hold or fail chosen replies, change `member_id`, and then read the store's getters.
 * The last tests need no store: they check how texts get their defaults and how medication texts
 * are split and formatted.
 */
import { api } from '#/drelmpy-http-api-client/src/api';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { settle } from '#/testing/src/settle';
import { formatDosageStrength, joinFreeText, splitFreeText } from './medications';
import { getSectionItems, SECTIONS } from './sections';
import { addDefaults, getStaticAppStrings } from './static-app-strings';
import { Store } from './store';

const HISTORY = 'GET /main/api/v2/members/*/medical_history_data';
const conditionsIn = ({ meSectionData }: Store) =>
  getSectionItems(meSectionData, SECTIONS.CHRONIC_CONDITIONS)?.map(({ title }) => title);

beforeEach(() => logIn('ana'));

test('after a change of member the former history is out of reach, also when it arrives late or the new one fails', async () => {
  // With no member id, `init` looks up the main member, whose history is the one expected below.
  const store = new Store([]);
  await store.init();
  expect(conditionsIn(store)).toEqual(['High blood pressure']);

  const release = backend.hold(HISTORY, { times: 1 });
  // The load can't finish while its reply is held, so its promise is discarded instead of being
  // returned to `settle`.
  await settle(() => void store.fetchSectionData());
  store.metadata.member_id = 'leo';
  await release();
  expect(store.meSectionData).toBeNull();

  backend.fail(HISTORY, 500, { times: 1 });
  // `member_id` is already set, so `init` keeps "leo" and doesn't look up the main member.
  await store.init();
  expect(store.meSectionData).toBeNull();
  fakeAlerts.press('Try again later');
  await store.fetchSectionData();
  expect(conditionsIn(store)).toEqual([]);
});

test('failed loads keep what was loaded, and raise one alert between them', async () => {
  const store = new Store([], undefined, undefined, 'leo');
  await store.fetchCdmMedicationData();
  const medication = { question_id: 'DrugExposure', year_of_start: null, invalidate_previous: false } as const;
  // The entry needs a `concept_id`: only then does the next load ask for the full info, whose
  // failure rejects the whole list and leaves the earlier empty one.
  await api.addMedication({ ...medication, concept_id: '564000' }, 'leo');
  backend.fail('GET /main/api/v2/members/*/get_medication_full_info');
  backend.fail(HISTORY);
  await store.fetchCdmMedicationData();
  await store.fetchSectionData();
  expect(store.cdmMedicationData).toEqual([]);
  // Both loads fail, but the medication alert is still open when the history fails, so no second
  // one joins it.
  expect(fakeAlerts.open.map(({ title }) => title)).toEqual([
    'Error while trying to fetch the cdm varnel medication data',
  ]);
  fakeAlerts.press('Try again later');
});

test.each([500, 200])(
  'a load that brought nothing but a %i is told again after the system has dismissed the former alert',
  async (status) => {
    const store = new Store([], undefined, undefined, 'leo');
    backend.fail(HISTORY, status);
    await store.fetchSectionData();
    // Takes the alert away without pressing a button, so only `onDismiss` can tell that it is
    // gone.
    fakeAlerts.open.pop()?.options.onDismiss?.();
    await store.fetchSectionData();
    expect(fakeAlerts.open).toHaveLength(1);
    fakeAlerts.press('Try again later');
  },
);

test('a text that the backend lacks, or answers with its key, is the built-in one', () => {
  const texts = addDefaults({ 'common.yes': 'Sure', 'common.no': 'common.no' }, getStaticAppStrings());
  expect(texts).toMatchObject({ 'common.yes': 'Sure', 'common.no': 'No', 'common.edit': 'Edit' });
});

// Commas part the fields, so `joinFreeText` turns those within title and form into spaces. The
// dosage comes last and can keep its own, as in "1,000 mg".
test.each([
  ['Zinc', { title: 'Zinc', form: '', dosage: '' }],
  ['Zinc,tablet', { title: 'Zinc', form: 'tablet', dosage: '' }],
  [joinFreeText({ title: 'B,C', form: 'a,b', dosage: '1,000 mg' }), { title: 'B C', form: 'a b', dosage: '1,000 mg' }],
])('the typed medication "%s" is read back by its fields', (text, fields) => {
  expect(splitFreeText(text)).toEqual(fields);
});

const mg = (amount: number) => ({ strength_numerator: amount, strength_numerator_unit: 'mg' });

test.each([
  [undefined, ''],
  [[{ ...mg(5), strength_denominator: 1, strength_denominator_unit: 'mL' }], '5mg / 1.0mL'],
  [[mg(100), mg(25)], '100mg / 25mg'],
])('strengths %j read "%s"', (maps, text) => {
  const product = { name: '', dosage_form_enum: '', meds_ingredient: { name: '', concept_id: '' } };
  expect(formatDosageStrength({ ...product, meds_prescribable_ingredient_maps: maps })).toBe(text);
});
