/*
 * Checks the rules for prescribing with two tables. The first varies age, weight, gender,
 * pregnancy, blood pressure and entries, and compares the dose that `prescriptionFor` gives. The
 * second puts one entry in everyday words on a patient's record, and compares whether a medicine
 * is newly prescribed with whether `speaksAgainst` lets it be kept. Both build on the same healthy
 * man, so that a refusal comes from what a row changes or from the medicine itself. The entries
 * are read by the real catalogue, so a change there can turn these results, too.
 */
import type { PatientOnRecord } from './patient-on-record';
import { prescriptionFor, speaksAgainst } from './prescription-for';

const years = (age: number) => age * 12;
/**
 * Has no weight, blood pressure or answer about pregnancy, so a row that needs one adds it.
 */
const man: PatientOnRecord = { months: years(40), gender: 'male', allergies: [], others: [] };
/**
 * `isPregnant` is left out, not false: for a medicine without `isSafeInPregnancy`, `mayBePregnant`
 * then decides.
 */
const woman: PatientOnRecord = { ...man, gender: 'female' };
/**
 * At 22.7 kg, 25 mg per kilogram are 567.5 mg, which is capped at 500. Divided by 80 mg per
 * milliliter that is 6.25 mL, rounded down to the half: 6 mL. At 15 kg, 375 mg are 4.6875 mL, and
 * so 4.5.
 */
const boy: PatientOnRecord = { ...man, months: years(7), kilograms: 22.7 };

// Undefined stands for a refusal. Limits of age count in months with the upper one excluded: 70
// years are 840 months, past the 780 at which sildenafil ends. A reading of 212/124 counts as high
// blood pressure without any entry that says so.
test.each<[who: string, patient: PatientOnRecord, medicine: string, dose: string | undefined]>([
  ['a man', man, 'Amoxicillin', '500 mg: One capsule twice a day for ten days.'],
  ['a woman who may be pregnant', woman, 'Amoxicillin', '500 mg: One capsule twice a day for ten days.'],
  ['a boy of 50 lb', boy, 'Amoxicillin', '400 mg/5 mL: 6 mL twice a day for ten days.'],
  ['a smaller boy', { ...boy, kilograms: 15 }, 'Amoxicillin', '400 mg/5 mL: 4.5 mL twice a day for ten days.'],
  ['a boy whose weight nobody knows', { ...boy, kilograms: undefined }, 'Amoxicillin', undefined],
  ['a baby', { ...boy, months: 5, kilograms: 7 }, 'Amoxicillin', undefined],
  ['somebody of unknown age', { ...man, months: undefined }, 'Amoxicillin', undefined],
  ['a boy who can’t have penicillin', { ...boy, allergies: ['Penicillin'] }, 'Amoxicillin', undefined],
  ['a man who wrote so in Spanish', { ...man, allergies: ['Penicilina'] }, 'Amoxicillin', undefined],
  [
    'a man who can’t have eggs',
    { ...man, allergies: ['Huevo'] },
    'Amoxicillin',
    '500 mg: One capsule twice a day for ten days.',
  ],
  [
    'a man with hay fever',
    { ...man, allergies: ['Polen'] },
    'Amoxicillin',
    '500 mg: One capsule twice a day for ten days.',
  ],
  ['a man with an allergy of his own words', { ...man, allergies: ['Augmentin'] }, 'Amoxicillin', undefined],
  ['a man', man, 'Azithromycin', undefined],

  ['a man', man, 'Sumatriptan', '50 mg: One tablet at the first sign of an attack.'],
  ['a boy', boy, 'Sumatriptan', undefined],
  ['a woman who may be pregnant', woman, 'Sumatriptan', undefined],
  [
    'a woman who isn’t',
    { ...woman, isPregnant: false },
    'Sumatriptan',
    '50 mg: One tablet at the first sign of an attack.',
  ],
  ['a man with high blood pressure', { ...man, others: ['Presión arterial alta'] }, 'Sumatriptan', undefined],
  ['a man who takes sertraline', { ...man, others: ['Sertraline 50 mg'] }, 'Sumatriptan', undefined],

  ['a man', man, 'Sildenafil', '50 mg: One tablet an hour before it is needed.'],
  ['a woman', woman, 'Sildenafil', undefined],
  ['a man of 70', { ...man, months: years(70) }, 'Sildenafil', undefined],
  ['a man with 212/124', { ...man, pressure: { systolic: 212, diastolic: 124 } }, 'Sildenafil', undefined],
  ['a man who takes nitroglycerin', { ...man, others: ['Nitroglycerin'] }, 'Sildenafil', undefined],

  ['a woman', woman, 'Norethindrone', '0.35 mg: One tablet every day at the same time.'],
  ['a girl', { ...woman, months: years(15) }, 'Norethindrone', undefined],
  ['a man', man, 'Norethindrone', undefined],

  [
    'a man with high blood pressure',
    { ...man, others: ['High blood pressure'] },
    'Lisinopril',
    '10 mg: One tablet a day.',
  ],
  ['a pregnant woman', { ...woman, isPregnant: true }, 'Lisinopril', undefined],
  ['a boy', boy, 'Lisinopril', undefined],
])('%s %j: %s → %s', (_, patient, medicine, expected) => {
  // `dose &&` passes a refusal on as undefined instead of failing on its fields. The quantity
  // isn't compared.
  const dose = prescriptionFor(patient, medicine);
  expect(dose && `${dose.dosage}: ${dose.instructions}`).toBe(expected);
});

type Entries = 'allergies' | 'others';

// Prescribed but not kept can't occur, as `prescriptionFor` itself asks `speaksAgainst`. The
// reverse can: the catalogue doesn't know gout, which stops a new course of amoxicillin but not
// one that is being taken. Sumatriptan needs a sound heart, so there the same entry speaks against
// both.
test.each<[written: string, list: Entries, medicine: string, isPrescribed: boolean, isKept: boolean]>([
  ['Augmentin', 'allergies', 'Amoxicillin', false, false],
  ['la penicilina', 'allergies', 'Amoxicillin', false, false],
  ['Penecilin, eggs', 'allergies', 'Amoxicillin', false, false],
  ['Keflex', 'allergies', 'Amoxicillin', false, false],
  ['Penicillin', 'allergies', 'Cetirizine', true, true],
  ['heart medicine', 'allergies', 'Lisinopril', false, true],
  // It may be one to anything new.
  ['Duck', 'allergies', 'Cetirizine', false, true],
  ['hives', 'allergies', 'Cetirizine', false, true],
  ['strawberries and maní', 'allergies', 'Amoxicillin', true, true],
  ['Codeine (rash)', 'allergies', 'Amoxicillin', true, true],

  ['Hypertension', 'others', 'Lisinopril', true, true],
  ['la hipertension', 'others', 'Sumatriptan', false, false],
  ['hypotension', 'others', 'Lisinopril', false, false],
  ['heart attack last month', 'others', 'Sildenafil', false, false],
  ['heart attack last month', 'others', 'Amoxicillin', false, true],
  ['kidney problems', 'others', 'Nitrofurantoin', false, false],
  ['12 weeks pregnant', 'others', 'Lisinopril', false, false],
  ['12 weeks pregnant', 'others', 'Amoxicillin', true, true],
  ['Gout', 'others', 'Amoxicillin', false, true],
  ['Gout', 'others', 'Sumatriptan', false, false],
  ['a bunion', 'others', 'Sumatriptan', true, true],

  ['Prozac', 'others', 'Sumatriptan', false, false],
  ['Prozac', 'others', 'Amoxicillin', true, true],
  ['blood thinners', 'others', 'Amoxicillin', false, false],
  ['Crestor 10 mg', 'others', 'Sildenafil', false, false],
  ['Loratadine 10 mg tablet', 'others', 'Sumatriptan', true, true],
  // What somebody takes already isn't prescribed twice, and doesn't speak against itself.
  ['Amoxil 500 mg', 'others', 'Amoxicillin', false, true],
  ['Viagra', 'others', 'Sildenafil', true, true],
  ['Cialis', 'others', 'Sildenafil', false, false],
])('“%s” among the %s: %s is prescribed %s, and kept %s', (written, list, medicine, isPrescribed, isKept) => {
  // Nitrofurantoin is only for women and sildenafil only for men. With the wrong gender the
  // refusal would come before the entry is looked at.
  const gender = medicine === 'Nitrofurantoin' ? 'female' : 'male';
  // With `isPregnant` false, a refusal for “12 weeks pregnant” has to come from the entry.
  // `[list]` stands last, to replace the empty list of `man`.
  const patient: PatientOnRecord = { ...man, gender, isPregnant: false, [list]: [written] };
  const isGiven = prescriptionFor(patient, medicine) !== undefined;
  // `speaksAgainst` looks at neither age nor gender, and without a pressure or weight here only
  // the entry can give it a reason. Comparing both results at once shows the two together when a
  // row fails.
  expect([isGiven, !speaksAgainst(patient, medicine)]).toEqual([isPrescribed, isKept]);
});
