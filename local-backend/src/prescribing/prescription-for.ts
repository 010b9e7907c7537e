import { allergiesIn, illnessesIn } from '../catalogue/known-as';
import { clock } from '../core/clock';
import { mayBePregnant } from '../people/members';
import type { PatientOnRecord } from './patient-on-record';

export interface Dose {
  dosage: string;
  quantity: string;
  instructions: string;
  /** Of the child for whom it was chosen. */
  kilograms?: number;
}

interface Medicine {
  /** In years, the last one excluded. */
  ages: [from: number, to: number];
  isForMen?: true;
  isForWomen?: true;
  /** Also for a woman who may be pregnant, and whom nobody has asked. */
  isSafeInPregnancy?: true;
  /** Whoever is allergic to one of these may be to it, too. */
  kin?: string[];
  /** Conditions and other medicines that speak against it. */
  not?: string[];
  needsSoundHeart?: true;
  /** Taken until an illness is over. Another course needs another look. */
  treatsOneIllness?: true;
  dose: Dose | ((patient: PatientOnRecord) => Dose | undefined);
}

/** What somebody has or takes whose heart and vessels have to be looked at first. */
const HEART = [
  ...['Heart disease', 'High blood pressure', 'High cholesterol', 'Low blood pressure', 'Type 2 diabetes'],
  ...[
    'Amlodipine',
    'Atorvastatin',
    'Digoxin',
    'Hydrochlorothiazide',
    'Lisinopril',
    'Losartan',
    'Metformin',
    'Metoprolol',
  ],
  ...['Nitroglycerin', 'Rosuvastatin', 'Spironolactone', 'Valsartan', 'Warfarin'],
];

/** With one of these, a doctor who knows the patient chooses every medicine. */
export const NEEDS_A_LOOK = [
  ...['Breastfeeding', 'Cancer', 'Heart disease', 'Kidney disease', 'Liver disease', 'Stomach ulcer'],
  ...['Carbamazepine', 'Digoxin', 'Methotrexate', 'Nitroglycerin', 'Spironolactone', 'Warfarin'],
];

/** All that is prescribed without a talk about it, by the name on its label. */
const medicines: Record<string, Medicine> = {
  Amoxicillin: {
    ages: [3, 100],
    isSafeInPregnancy: true,
    kin: ['Penicillin'],
    not: ['Methotrexate', 'Warfarin'],
    treatsOneIllness: true,
    dose: amoxicillin,
  },
  Cetirizine: {
    ages: [12, 65],
    isSafeInPregnancy: true,
    not: ['Kidney disease'],
    dose: { dosage: '10 mg', quantity: '30 tablets', instructions: 'One tablet at night.' },
  },
  Lisinopril: {
    ages: [18, 80],
    kin: ['Valsartan'],
    not: ['Kidney disease', 'Losartan', 'Low blood pressure', 'Spironolactone', 'Valsartan'],
    dose: { dosage: '10 mg', quantity: '90 tablets', instructions: 'One tablet a day.' },
  },
  // It needs healthy kidneys, which most have up to this age.
  Nitrofurantoin: {
    ages: [18, 65],
    isForWomen: true,
    not: ['Kidney disease', 'Liver disease', 'Type 2 diabetes', 'Metformin'],
    treatsOneIllness: true,
    dose: {
      dosage: '100 mg',
      quantity: '10 capsules',
      instructions: 'One capsule twice a day with food, for five days.',
    },
  },
  Norethindrone: {
    ages: [18, 50],
    isForWomen: true,
    isSafeInPregnancy: true,
    not: ['Cancer', 'Carbamazepine', 'Liver disease'],
    dose: { dosage: '0.35 mg', quantity: '28 tablets', instructions: 'One tablet every day at the same time.' },
  },
  'Ofloxacin ear drops': {
    ages: [1, 100],
    isSafeInPregnancy: true,
    treatsOneIllness: true,
    dose: ({ months = 0 }) => ({
      dosage: '0.3%',
      quantity: '1 bottle',
      instructions: `${months < 13 * 12 ? 'Five' : 'Ten'} drops in the ear once a day for a week.`,
    }),
  },
  Omeprazole: {
    ages: [18, 65],
    not: ['Methotrexate', 'Warfarin'],
    dose: { dosage: '20 mg', quantity: '30 capsules', instructions: 'One capsule before breakfast.' },
  },
  // A patient who takes it goes on, also in pregnancy: to stop at once does more harm.
  Sertraline: {
    ages: [25, 65],
    isSafeInPregnancy: true,
    kin: ['Fluoxetine'],
    not: ['Fluoxetine'],
    dose: { dosage: '50 mg', quantity: '30 tablets', instructions: 'One tablet every morning.' },
  },
  Sildenafil: {
    ages: [18, 65],
    isForMen: true,
    needsSoundHeart: true,
    kin: ['Tadalafil'],
    not: ['Kidney disease', 'Liver disease', 'Tadalafil', 'Tamsulosin'],
    dose: { dosage: '50 mg', quantity: '6 tablets', instructions: 'One tablet an hour before it is needed.' },
  },
  Sumatriptan: {
    ages: [18, 65],
    needsSoundHeart: true,
    not: ['Fluoxetine', 'Liver disease', 'Sertraline'],
    dose: { dosage: '50 mg', quantity: '9 tablets', instructions: 'One tablet at the first sign of an attack.' },
  },
  Tadalafil: {
    ages: [18, 65],
    isForMen: true,
    needsSoundHeart: true,
    kin: ['Sildenafil'],
    not: ['Kidney disease', 'Liver disease', 'Sildenafil', 'Tamsulosin'],
    dose: { dosage: '10 mg', quantity: '4 tablets', instructions: 'One tablet half an hour before it is needed.' },
  },
};

/**
 * Decides alone what is prescribed to whom. Whatever isn't known of a patient, or can't be judged from here, speaks against
 * a medicine: then a clinician talks with them first.
 */
export function prescriptionFor(patient: PatientOnRecord, name: string): Dose | undefined {
  const medicine = Object.hasOwn(medicines, name) ? medicines[name] : undefined;
  const { months, gender, isPregnant, others } = patient;
  if (!medicine || months === undefined || !gender) return undefined;
  const { ages, isForMen, isForWomen, isSafeInPregnancy, treatsOneIllness, kin = [], dose } = medicine;
  if (months < ages[0] * 12 || months >= ages[1] * 12) return undefined;
  if ((isForMen && gender !== 'male') || (isForWomen && gender !== 'female')) return undefined;
  if (!isSafeInPregnancy && (isPregnant ?? mayBePregnant(patient))) return undefined;
  const unclear = treatsOneIllness ? [...NEEDS_A_LOOK, ...kin, name] : NEEDS_A_LOOK;
  if (others.flatMap(illnessesIn).some((known) => !known || unclear.includes(known))) return undefined;
  if (patient.allergies.flatMap(allergiesIn).includes(undefined)) return undefined;
  if (speaksAgainst(patient, name)) return undefined;
  return typeof dose === 'function' ? dose(patient) : dose;
}

/**
 * What on the records speaks against a medicine, also once it was prescribed: “it may not go with” that. An allergy that the
 * catalogue doesn't know may be one to a new medicine, but not to what is taken every day. An illness or a medicine that it
 * doesn't know only matters to a weak heart: else a sprained toe would take back an antibiotic. What somebody takes because of
 * us never speaks against itself.
 */
export function speaksAgainst(
  { allergies, others, pressure, kilograms }: PatientOnRecord,
  name: string,
  dosedFor = kilograms,
): string | undefined {
  const { kin = [], not = [], needsSoundHeart, isSafeInPregnancy, treatsOneIllness } = medicines[name] ?? {};
  const harmful = [...not, ...(needsSoundHeart ? HEART : []), ...(isSafeInPregnancy ? [] : ['Pregnancy'])];
  const isAllergy = (known?: string) => (known ? known === name || kin.includes(known) : treatsOneIllness);
  const isHarmful = (known?: string) => (known ? known !== name && harmful.includes(known) : needsSoundHeart);
  const entry =
    allergies.find((written) => allergiesIn(written).some(isAllergy)) ??
    others.find((written) => illnessesIn(written).some(isHarmful));
  if (entry) return `“${entry}” in the health records`;
  if (pressure && harmful.includes(nameOf(pressure))) {
    return `a blood pressure of ${pressure.systolic}/${pressure.diastolic}`;
  }
  const isOtherWeight = kilograms && dosedFor && Math.abs(kilograms / dosedFor - 1) > 0.2;
  return isOtherWeight ? 'the weight in the health records' : undefined;
}

/** Prescribed here, it is taken until somebody changes that. Anything else is renewed by others. */
export const isTakenOn = ({ name }: { name: string }): boolean =>
  Object.hasOwn(medicines, name) && !medicines[name]?.treatsOneIllness;

/** What only treats one illness is taken for ten days at most. */
export const isFinished = ({ name, at }: { name: string; at: number }): boolean =>
  medicines[name]?.treatsOneIllness === true && at < clock.now() - LONGEST_COURSE;

const LONGEST_COURSE = 14 * 24 * 60 * 60 * 1000;

/** The same for somebody who takes it already. */
export function refillFor(patient: PatientOnRecord, name: string): Dose | undefined {
  const dose = prescriptionFor(patient, name);
  return medicines[name]?.treatsOneIllness ? undefined : dose;
}

/** In pregnancy another one has to take their place. Most others only need another look then. */
const HARMFUL_IN_PREGNANCY = ['Atorvastatin', 'Ibuprofen', 'Lisinopril', 'Losartan'];

export const isHarmfulInPregnancy = ({ isPregnant }: PatientOnRecord, name: string): boolean =>
  isPregnant === true && HARMFUL_IN_PREGNANCY.includes(name);

function nameOf({ systolic, diastolic }: NonNullable<PatientOnRecord['pressure']>): string {
  if (systolic >= 140 || diastolic >= 90) return 'High blood pressure';
  return systolic < 90 || diastolic < 50 ? 'Low blood pressure' : 'Normal blood pressure';
}

/** For a sore throat from streptococci. Children get it by their weight, as a liquid with 80 mg in each milliliter. */
function amoxicillin({ months = 0, kilograms }: PatientOnRecord): Dose | undefined {
  if (months >= 18 * 12) {
    return { dosage: '500 mg', quantity: '20 capsules', instructions: 'One capsule twice a day for ten days.' };
  }
  if (!kilograms || kilograms < 10) return undefined;
  const milliliters = Math.floor((Math.min(500, 25 * kilograms) / 80) * 2) / 2;
  return {
    dosage: '400 mg/5 mL',
    quantity: `${milliliters * 20} mL`,
    instructions: `${milliliters} mL twice a day for ten days.`,
    kilograms,
  };
}
