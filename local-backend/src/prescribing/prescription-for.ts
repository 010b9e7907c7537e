import { knownAs } from '../catalogue/known-as';
import { suggestFor } from '../catalogue/search';
import { mayBePregnant } from '../people/members';
import type { PatientOnRecord } from './patient-on-record';

export interface Dose {
  dosage: string;
  quantity: string;
  instructions: string;
}

interface Medicine {
  /** In years, the last one excluded. */
  ages: [from: number, to: number];
  isForMen?: true;
  isForWomen?: true;
  /** Also for a woman who may be pregnant, and whom nobody has asked. */
  isSafeInPregnancy?: true;
  /** Conditions, allergies and other medicines that speak against it. */
  not?: string[];
  needsCalmPressure?: true;
  /** Taken until an illness is over. Another course needs another look. */
  treatsOneIllness?: true;
  dose: Dose | ((patient: PatientOnRecord) => Dose | undefined);
}

/** What somebody has or takes whose heart and vessels have to be looked at first. */
const HEART = [
  'High blood pressure',
  'Type 2 diabetes',
  ...['Amlodipine', 'Atorvastatin', 'Lisinopril', 'Losartan', 'Metformin', 'Metoprolol'],
];

/** All that is prescribed without a talk about it, by the name on its label. */
const medicines: Record<string, Medicine> = {
  Amoxicillin: {
    ages: [3, 100],
    isSafeInPregnancy: true,
    not: ['Penicillin', 'Amoxicillin'],
    treatsOneIllness: true,
    dose: amoxicillin,
  },
  Cetirizine: {
    ages: [12, 65],
    isSafeInPregnancy: true,
    dose: { dosage: '10 mg', quantity: '30 tablets', instructions: 'One tablet at night.' },
  },
  Lisinopril: {
    ages: [18, 80],
    not: ['Losartan'],
    dose: { dosage: '10 mg', quantity: '90 tablets', instructions: 'One tablet a day.' },
  },
  // It needs healthy kidneys, which most have up to this age.
  Nitrofurantoin: {
    ages: [18, 65],
    isForWomen: true,
    not: ['Type 2 diabetes', 'Metformin'],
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
    dose: { dosage: '20 mg', quantity: '30 capsules', instructions: 'One capsule before breakfast.' },
  },
  // A patient who takes it goes on, also in pregnancy: to stop at once does more harm.
  Sertraline: {
    ages: [25, 65],
    isSafeInPregnancy: true,
    dose: { dosage: '50 mg', quantity: '30 tablets', instructions: 'One tablet every morning.' },
  },
  Sildenafil: {
    ages: [18, 65],
    isForMen: true,
    needsCalmPressure: true,
    not: HEART,
    dose: { dosage: '50 mg', quantity: '6 tablets', instructions: 'One tablet an hour before it is needed.' },
  },
  Sumatriptan: {
    ages: [18, 65],
    needsCalmPressure: true,
    not: [...HEART, 'Sertraline'],
    dose: { dosage: '50 mg', quantity: '9 tablets', instructions: 'One tablet at the first sign of an attack.' },
  },
  Tadalafil: {
    ages: [18, 65],
    isForMen: true,
    needsCalmPressure: true,
    not: HEART,
    dose: { dosage: '10 mg', quantity: '4 tablets', instructions: 'One tablet half an hour before it is needed.' },
  },
};

/**
 * Decides alone what is prescribed to whom. Whatever isn't known of a patient, or can't be judged from here, speaks against
 * a medicine: then a clinician talks with them first.
 */
export function prescriptionFor(patient: PatientOnRecord, name: string): Dose | undefined {
  const medicine = Object.hasOwn(medicines, name) ? medicines[name] : undefined;
  const { months, gender, isPregnant, pressure, allergies, others } = patient;
  if (!medicine || months === undefined || !gender) return undefined;
  const { ages, isForMen, isForWomen, isSafeInPregnancy, needsCalmPressure, not = [], dose } = medicine;
  if (months < ages[0] * 12 || months >= ages[1] * 12) return undefined;
  if ((isForMen && gender !== 'male') || (isForWomen && gender !== 'female')) return undefined;
  if (!isSafeInPregnancy && (isPregnant ?? mayBePregnant(patient))) return undefined;
  if (needsCalmPressure && pressure && !isCalm(pressure)) return undefined;
  const agreesWith = (written: string, harmful: string[]) => {
    const known = knownAs(written);
    return known !== undefined && !harmful.includes(known);
  };
  if (!others.every((written) => agreesWith(written, not))) return undefined;
  if (!allergies.every((written) => agreesWith(written, [...not, name]))) return undefined;
  return typeof dose === 'function' ? dose(patient) : dose;
}

/**
 * Whether something on the records forbids a medicine that was prescribed already. What has nothing to do with it, such as a
 * vitamin, forbids nothing.
 */
export function isRuledOut({ allergies, others }: PatientOnRecord, name: string): boolean {
  const { not = [] } = medicines[name] ?? {};
  return (
    others.some((written) => isOneOf(written, not)) || allergies.some((written) => isOneOf(written, [...not, name]))
  );
}

/** Also where it was written with a slip. */
function isOneOf(written: string, names: string[]): boolean {
  const known = knownAs(written);
  return known
    ? names.includes(known)
    : suggestFor(
        names.map((name) => ({ name })),
        written,
      ).length > 0;
}

/** The same for somebody who takes it already. */
export function refillFor(patient: PatientOnRecord, name: string): Dose | undefined {
  const dose = prescriptionFor(patient, name);
  return medicines[name]?.treatsOneIllness ? undefined : dose;
}

/** In pregnancy another one has to take their place. Most others only need another look then. */
const HARMFUL_IN_PREGNANCY = ['Atorvastatin', 'Ibuprofen', 'Lisinopril', 'Losartan'];

/** Why somebody who asks for more of a medicine isn’t given any, which decides whom they have to call. */
export function whyNot(patient: PatientOnRecord, name: string): 'pregnancy' | 'other' | undefined {
  if (patient.isPregnant && HARMFUL_IN_PREGNANCY.includes(name)) return 'pregnancy';
  return refillFor(patient, name) ? undefined : 'other';
}

function isCalm({ systolic, diastolic }: NonNullable<PatientOnRecord['pressure']>): boolean {
  return systolic >= 90 && systolic < 140 && diastolic >= 50 && diastolic < 90;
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
  };
}
