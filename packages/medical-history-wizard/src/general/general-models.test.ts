import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { MeasurementUnit } from '#/wire/src/profile';
import { Store } from '../store';
import { GeneralCaseNoteModel } from './general-case-note-model';
import { GeneralEthnicityModel } from './general-ethnicity-model';
import { GeneralHeightWeightModel } from './general-height-weight-model';
import { generalQuestion, generalQuestions, sendAnswer } from './general-information';
import { GeneralRiskFactorModel, getRiskFactor, getSelectedOptions } from './general-risk-factor-model';

const { CENTIMETER, INCH, KILOGRAM, POUND } = MeasurementUnit;
let store: Store;

beforeEach(async () => {
  await logIn('ana');
  store = new Store([], undefined, undefined, 'leo', 'chat-clinician-active');
  await store.fetchSectionData();
});

const stored = (name: string) => generalQuestions(store).find(({ id }) => id === name)?.value;

describe('height and weight', () => {
  async function withStored(centimetres: number, kilograms: number) {
    await sendAnswer('leo', 'height', [{ value: centimetres, unit: CENTIMETER }]);
    await sendAnswer('leo', 'weight', [{ value: kilograms, unit: KILOGRAM }]);
    await store.fetchSectionData();
    return new GeneralHeightWeightModel(store);
  }

  test.each([
    [170, 70, `5' 7"`, '154'],
    [171, 3.9, `5' 7"`, '9'],
    [182, 9999, `6' 0"`, '9999'],
  ])(
    '%d cm and %d kg open as %s and %s lb, and lose nothing by that',
    async (centimetres, kilograms, height, pounds) => {
      const model = await withStored(centimetres, kilograms);
      expect([model.height_imperial_display, model.weight]).toEqual([height, pounds]);
      const asStored = [
        { value: centimetres, unit: CENTIMETER },
        { value: kilograms, unit: KILOGRAM },
      ];
      // A look at the wheels.
      model.submitHeightPicker({ feet: Number(model.height_feet), inches: Number(model.height_inches) });
      await model.onHeightWeightSubmit();
      expect([stored('height'), stored('weight')]).toEqual(asStored);
      model.setHeightSystem();
      model.setWeightSystem();
      expect([model.height_centimetre, model.weight]).toEqual([String(centimetres), String(kilograms)]);
      expect(model.heightWeightHasValue()).toBe(true);
      await model.onHeightWeightSubmit();
      expect([stored('height'), stored('weight')]).toEqual(asStored);
    },
  );

  test('measures that were stored without a unit are metric, and stay as they are', async () => {
    for (const [name, value] of [
      ['height', 51],
      ['weight', 3.9],
    ] as const)
      Object.assign(generalQuestion(store, name)!, { value: { value } });
    const model = new GeneralHeightWeightModel(store);
    expect([model.height_imperial_display, model.weight]).toEqual([`1' 8"`, '9']);
    await model.onHeightWeightSubmit();
    expect([stored('height'), stored('weight')]).toEqual([
      { value: 51, unit: CENTIMETER },
      { value: 3.9, unit: KILOGRAM },
    ]);
  });

  test('a change is saved in the units in which it is shown', async () => {
    const model = await withStored(170, 70);
    model.submitHeightPicker({ feet: 4, inches: 0 });
    model.typeWeight('155');
    model.setWeightSystem();
    expect(model.weight).toBe('70');
    model.setWeightSystem();
    await model.onHeightWeightSubmit();
    expect([stored('height'), stored('weight')]).toEqual([
      { value: 48, unit: INCH },
      { value: 155, unit: POUND },
    ]);
  });

  test.each([
    ['300', '272', '300'],
    ['0', '170', '0'],
    ['', '', ''],
    ['10000', '272', '154'],
    ['9999.5', '272', '154'],
    ['abc', '170', '154'],
  ])('typing %j gives %j cm, and a weight of %j', async (text, centimetres, weight) => {
    const model = await withStored(170, 70);
    model.setHeightSystem();
    model.typeCentimetres(text);
    model.typeWeight(text);
    expect([model.height_centimetre, model.weight]).toEqual([centimetres, weight]);
    expect(model.heightWeightHasValue()).toBe(text !== '');
  });

  test.each([
    ['170.4', '3.9', 170, 4],
    ['170,5', '72,5', 171, 73],
    ['99.', '.6', 99, 1],
  ])('%s cm and %s kg stay as typed, and are saved as %d and %d', async (centimetres, kilograms, height, weight) => {
    const model = await withStored(170, 70);
    model.setHeightSystem();
    model.setWeightSystem();
    model.typeCentimetres('');
    model.typeWeight('');
    for (const key of centimetres) model.typeCentimetres(model.height_centimetre + key);
    for (const key of kilograms) model.typeWeight(model.weight + key);
    expect([model.height_centimetre, model.weight]).toEqual([centimetres, kilograms]);
    await model.onHeightWeightSubmit();
    expect([stored('height'), stored('weight')]).toEqual([
      { value: height, unit: CENTIMETER },
      { value: weight, unit: KILOGRAM },
    ]);
  });

  test.each([
    ['1.70', true],
    ['1,7', true],
    ['17', false],
    ['19.9', true],
  ])('%s cm is no height, in either system', async (text, isSaidSo) => {
    const model = await withStored(170, 70);
    model.setHeightSystem();
    model.typeCentimetres(text);
    expect([model.heightWeightHasValue(), model.isHeightInMetres]).toEqual([false, isSaidSo]);
    model.setHeightSystem();
    expect(model.heightWeightHasValue()).toBe(false);
  });

  test('no height at all is not taken from the picker', () => {
    const model = new GeneralHeightWeightModel(store);
    model.showHeightPicker(true);
    model.submitHeightPicker({ feet: 0, inches: 0 });
    expect([model.isShowHeightPicker, model.height_imperial_display]).toEqual([true, '']);
  });
});

describe('risk factors', () => {
  test.each([
    [['riskFactor1'], [686358, 686360, 686362]],
    [
      ['riskFactor2', 'riskFactor3'],
      [686361, 686357, 686359],
    ],
    [['riskFactor4'], [688575, 688575, 688575]],
    [['riskFactor5'], [686361, 686360, 686362]],
  ])('%j is stored as %j, and read back', (selected, [alcohol, tobacco, drugs]) => {
    expect(getRiskFactor(selected)).toEqual({ alcohol, tobacco, drugs });
    expect(getSelectedOptions({ alcohol, tobacco, drugs })).toEqual(selected);
  });

  test('a tap replaces a stored "None of the above", and a late reply replaces no tap', async () => {
    const first = new GeneralRiskFactorModel(store);
    first.onSelectedRiskFactorOption({ value: 'riskFactor5' });
    await first.onRiskFactorSubmit();

    const model = new GeneralRiskFactorModel(store);
    await model.getSelectedRiskFactors();
    expect(model.selection.values).toEqual(['riskFactor5']);
    const late = model.getSelectedRiskFactors();
    model.onSelectedRiskFactorOption({ value: 'riskFactor2' });
    await late;
    expect(model.selection.values).toEqual(['riskFactor2']);
  });
});

test('the exclusive ethnicity stands alone, also when it was stored', async () => {
  const model = new GeneralEthnicityModel(store);
  const [asian, black, ...others] = model.ethnicityOptions.map(({ value }) => value);
  for (const value of [asian, others.at(-1)]) model.selection.toggle(value);
  await model.onEthnicitySubmit();
  expect(stored('ethnicity')).toEqual([others.at(-1)]);

  const { selection } = new GeneralEthnicityModel(store);
  for (const value of [black, asian]) selection.toggle(value);
  expect(selection.values).toEqual([black, asian]);
});

test.each([
  ['2.5 mg, 120/80, help!', '2.5 mg, 120/80, help'],
  ['mi bebé', 'mi bebé'],
  ['blood type O-', 'blood type O-'],
])('the note %j stays as typed, and is sent as %j', async (typed, case_note) => {
  const model = new GeneralCaseNoteModel(store);
  for (const key of typed) model.onTextInputChange((model.caseNote ?? '') + key);
  expect(model.caseNote).toBe(typed);
  await model.onCaseNoteSubmit();
  expect(backend.requests('POST /main/api/v2/chats/*/case_note')).toMatchObject([{ body: { case_note } }]);
});
