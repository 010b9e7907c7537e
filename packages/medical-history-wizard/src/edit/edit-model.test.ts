import { api } from '#/drelmpy-http-api-client/src/api';
import { setLocalValue } from '#/me/src/form-cache/me-form-cache-actions';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { appStore, logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { settle } from '#/testing/src/settle';
import { setStoredLanguage } from '#/utils/src/locale/stored-language';
import { MainModel } from '../main/main-model';
import type { MedicationChoice } from '../medications';
import { SearchModel } from '../search/search-model';
import { lookUpMedication } from '../section-requests';
import { getSectionItems, SECTIONS, type Section } from '../sections';
import { getModelForRoute } from '../step-models';
import { Store } from '../store';
import { questionFor } from './edit-item';
import { EditModel } from './edit-model';

const SELECT_FORM = 'POST /main/api/v2/members/*/select_form';
const LISINOPRIL = { code: 267207, name: 'Lisinopril' };
const onDone = jest.fn(async () => {});
let store: Store;

async function editMedication(medication: MedicationChoice): Promise<EditModel> {
  const model = new EditModel(store, undefined, await lookUpMedication('leo', medication));
  await settle(() => model.initMembers(SECTIONS.MEDICATIONS));
  return model;
}

async function editStoredMedication(): Promise<EditModel> {
  await store.fetchCdmMedicationData();
  const [cdmMedication] = store.cdmMedicationData ?? [];
  const { concept_id: code = '', name = '' } = cdmMedication?.varnelMedData?.meds_ingredient ?? {};
  return editMedication({ code, name, instance_id: cdmMedication?.instance_id, cdmMedication });
}

function editEntry(section: Section, title: string): EditModel {
  const model = new EditModel(store, title);
  model.initMembers(section);
  return model;
}

const labelsOf = (model: EditModel) => model.pickerRows('dosages').map(({ label }) => label);

beforeEach(async () => {
  onDone.mockClear();
  await logIn('ana');
  store = new Store([], undefined, undefined, 'leo');
  await store.init();
});

test('a medication needs form, dosage and variant, and opens again with all that was saved', async () => {
  const model = await editMedication({ code: 266132, name: 'Metformin' });
  model.onSelectedDosage(2);
  expect(model.isDisabled()).toBe(true);
  await model.onSelectItem('1', 'variant');
  await model.onSelectItem('2019', 'start');
  model.onEditItemInputChange('2.5 mg, 1,000 mg', 'frequency');
  model.onEditItemInputChange('niño', 'comment');
  await model.onSelectedForm(0);
  model.onSelectedDosage(2);
  expect(model.isDisabled()).toBe(false);
  await model.handleMedicationsSubmit(onDone);

  await store.fetchSectionData();
  const reopened = await editStoredMedication();
  expect(reopened).toMatchObject({
    selectedFormIndex: 0,
    selectedDosageIndex: 2,
    selectedVariantIndex: 1,
    start: 2019,
  });
  expect(reopened.texts).toEqual({ frequency: '2.5 mg, 1,000 mg', comment: 'niño' });
});

test('a medication that the loaded history lacks keeps its year and comment, and can be removed', async () => {
  const model = await editMedication(LISINOPRIL);
  model.onSelectedDosage(0);
  await model.onSelectItem('2015', 'start');
  model.onEditItemInputChange('At night', 'comment');
  await model.handleMedicationsSubmit(onDone);

  const withoutEntry = await editStoredMedication();
  await withoutEntry.handleMedicationsSubmit(onDone);
  await store.fetchSectionData();
  expect(await editStoredMedication()).toMatchObject({ start: 2015, texts: { comment: 'At night' } });

  await withoutEntry.onRemove(SECTIONS.MEDICATIONS, 'main_medications', onDone);
  await store.fetchCdmMedicationData();
  expect(store.cdmMedicationData).toEqual([]);
});

test.each(['saved', 'removed'])(
  'an older answer that still waits is not sent after its medication was %s',
  async (change) => {
    const added = await editMedication(LISINOPRIL);
    added.onSelectedDosage(0);
    await added.handleMedicationsSubmit(onDone);
    const sendsAgain = backend.fail('POST /main/api/v2/members/*/me/observations', 503);
    await store.fetchSectionData();
    const model = await editStoredMedication();
    const questionId = questionFor(model.sectionItem, 'comment')?.id ?? '';
    const answer = { value: 'At night', invalidate_previous: true };
    appStore.dispatch(setLocalValue({ memberId: 'leo', questionId, answer }));
    model.onEditItemInputChange('In the morning', 'comment');
    if (change === 'saved') await model.handleMedicationsSubmit(onDone);
    else await model.onRemove(SECTIONS.MEDICATIONS, 'main_medications', onDone);

    sendsAgain();
    await store.fetchSectionData();
    const entries = getSectionItems(store.meSectionData, SECTIONS.MEDICATIONS) ?? [];
    const comments = entries.map((entry) => questionFor(entry, 'comment')?.value);
    expect([comments, fakeAlerts.open]).toEqual([change === 'saved' ? ['In the morning'] : [], []]);
  },
);

test('dosages are those of the chosen form alone, after a late reply and after a failure', async () => {
  const model = await editMedication(LISINOPRIL);
  expect(labelsOf(model)).toEqual(['2.5mg', '5mg', '10mg', '20mg', '40mg']);

  const release = backend.hold(SELECT_FORM, { times: 1 });
  await settle(() => void model.onSelectedForm(1));
  await model.onSelectedForm(0);
  await release();
  expect(labelsOf(model)).toHaveLength(5);

  model.onSelectedDosage(0);
  const worksAgain = backend.fail(SELECT_FORM);
  await model.onSelectedForm(1);
  expect([labelsOf(model), model.isDisabled()]).toEqual([[], true]);
  expect(fakeAlerts.open).toMatchObject([{ title: 'Error while trying to select a form' }]);
  worksAgain();
  await model.onSelectedForm(1);
  expect(labelsOf(model)).toEqual(['1mg / 1.0mL']);
});

test('of five forms none is chosen in advance', async () => {
  expect(await editMedication({ code: '5640', name: 'Ibuprofen' })).toMatchObject({
    selectedFormIndex: -1,
    dosages: [],
  });
});

test('answers go to the member for whom the step was opened, whatever the capitals of the title', async () => {
  const model = editEntry(SECTIONS.ALLERGIES, ' PENICILLIN ');
  await model.onSelectItem('hives', 'reaction');
  store.metadata.member_id = 'ana-member';
  await model.handleSubmit('main_allergies', ['reaction', 'comment'], onDone);

  for (const [memberId, reaction] of [
    ['ana-member', undefined],
    ['leo', 'Hives'],
  ]) {
    store.metadata.member_id = String(memberId);
    await store.fetchSectionData();
    expect(editEntry(SECTIONS.ALLERGIES, 'Penicillin').reactions[0]?.title).toBe(reaction);
  }
});

test('an allergy’s other reactions stay when a comment is saved, and when the first one is changed', async () => {
  const stored = async () => {
    await store.fetchSectionData();
    return editEntry(SECTIONS.ALLERGIES, 'Penicillin').reactions.map(({ title }) => title);
  };
  const { id = '', answer_request } = questionFor(editEntry(SECTIONS.ALLERGIES, 'Penicillin').sectionItem, 'reaction')!;
  const reactions = { question_id: id, values: ['rash', 'anaphylaxis'], invalidate_previous: true };
  await api.sendBatchObservations([{ ...reactions, cdm_params: answer_request.cdm_params }], 'leo');
  expect(await stored()).toEqual(['Rash', 'Anaphylaxis']);

  const model = editEntry(SECTIONS.ALLERGIES, 'Penicillin');
  model.onEditItemInputChange('As a child', 'comment');
  await model.handleSubmit('main_allergies', ['reaction', 'comment'], onDone);
  expect(await stored()).toEqual(['Rash', 'Anaphylaxis']);

  await model.onSelectItem('hives', 'reaction');
  await model.handleSubmit('main_allergies', ['reaction', 'comment'], onDone);
  expect(await stored()).toEqual(['Hives', 'Anaphylaxis']);
});

test('a date of which only the year shows stays whole when a comment is saved', async () => {
  store = new Store([], undefined, undefined, 'ana-member');
  await store.fetchSectionData();
  const edit = () => editEntry(SECTIONS.CHRONIC_CONDITIONS, 'High blood pressure');
  const { id, answer_request } = questionFor(edit().sectionItem, 'start')!;
  const start = { question_id: id, values: [{ year: 2015, month: 3, day: 4 }], invalidate_previous: true };
  await api.sendBatchObservations([{ ...start, cdm_params: answer_request.cdm_params }], 'ana-member');
  await store.fetchSectionData();

  const model = edit();
  expect(model.start).toBe(2015);
  model.onEditItemInputChange('Since the move', 'comment');
  await model.handleSubmit('main_chronic_conditions', ['start', 'comment'], onDone);
  await store.fetchSectionData();
  expect(edit().sectionItem?.items.map(({ value }) => value)).toEqual([...start.values, 'Since the move']);
});

test.each([
  ['en-US', undefined],
  ['en-US', 'reply lost'],
  ['es-US', undefined],
] as const)('the father’s diabetes stands beside the mother’s (%s, %s)', async (locale, failure) => {
  await setStoredLanguage({ locale });
  const navigate = jest.spyOn(store.router, 'navigate');
  for (const value of ['mother', 'father']) {
    if (failure) backend.fail('POST /main/api/v2/members/*/me/observations', failure, { times: 1 });
    const search = new SearchModel(store, new MainModel(store));
    await search.onSelectedItem({ name: 'Type 2 diabetes', value: ['Type 2 diabetes'] }, SECTIONS.FAMILY_HISTORY);
    await store.fetchSectionData();
    const model = getModelForRoute('edit_family_history', store, navigate.mock.lastCall?.[1]) as EditModel;
    model.initMembers(SECTIONS.FAMILY_HISTORY);
    expect([model.relatives.length, model.selectedRelatives]).toEqual([5, []]);
    model.onSelectedRelatives({ value, title: '' });
    await model.handleSubmit('main_family_history', ['relatives'], onDone);
    await store.fetchSectionData();
  }
  const entries = getSectionItems(store.meSectionData, SECTIONS.FAMILY_HISTORY);
  expect(entries?.map(({ items }) => items[0]?.value)).toEqual(['mother', 'father']);
});

test('each new entry is opened for itself, also after a failure and before the history is loaded again', async () => {
  const navigate = jest.spyOn(store.router, 'navigate');
  const search = new SearchModel(store, new MainModel(store));
  backend.fail('POST /main/api/v2/members/*/me/observations', 'offline', { times: 1 });
  backend.fail('GET /main/api/v2/members/*/medical_history_data', 'offline', { times: 1 });
  for (const name of ['Asthma', 'Migraine', 'Asthma'])
    await search.onSelectedItem({ name, value: [name] }, SECTIONS.CHRONIC_CONDITIONS);
  expect(navigate.mock.calls.map(([, entry]) => entry)).toMatchObject([{ title: 'Migraine' }, { title: 'Asthma' }]);
});

test('a new entry of which nothing is asked is opened, too', async () => {
  const navigate = jest.spyOn(store.router, 'navigate');
  const items = [{ type: 'family_instance', title: 'Asthma', items: [null] }];
  backend.fail('POST /main/api/v2/members/*/me/observations', 200, { body: { title: 'Chronic conditions', items } });
  const search = new SearchModel(store, new MainModel(store));
  await search.onSelectedItem({ name: 'Asthma', value: ['Asthma'] }, SECTIONS.CHRONIC_CONDITIONS);
  expect([navigate.mock.lastCall?.[1], fakeAlerts.open]).toMatchObject([{ title: 'Asthma' }, []]);
});

test.each([
  ['en-US', 'Error while trying to submit', 'Try again'],
  ['es-US', 'Algo salió mal...', 'Intentar de nuevo'],
])('a comment that has no entry to go to is a failed save, told in the language %s', async (locale, title, text) => {
  Container.getInstance(Ids.Content).locale = locale;
  const model = editEntry(SECTIONS.SURGERIES, 'Unknown');
  model.onEditItemInputChange('Left knee', 'comment');
  await model.handleSubmit('main_surgeries', ['start', 'comment'], onDone);
  expect(fakeAlerts.open).toMatchObject([{ title, buttons: [{ text }] }]);
  expect(onDone).not.toHaveBeenCalled();
});

test('a login that expires while an answer is saved asks nobody to try again', async () => {
  const model = editEntry(SECTIONS.ALLERGIES, 'Penicillin');
  model.onEditItemInputChange('As a child', 'comment');
  await backend.control('POST /tokens/revoke');
  await settle(() => model.handleSubmit('main_allergies', ['comment'], onDone));
  expect([fakeAlerts.open, onDone.mock.calls]).toEqual([[], []]);
});
