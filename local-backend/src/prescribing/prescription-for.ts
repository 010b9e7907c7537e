import { knownAs } from '../catalogue/known-as';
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
 * The same for what was prescribed already: whether something on the records speaks against it now. An allergy that the
 * catalogue doesn't know may be one to any medicine, an illness or a medicine that it doesn't know only matters to a weak
 * heart. What somebody takes because of us never speaks against itself.
 */
export function speaksAgainst({ allergies, others, pressure }: PatientOnRecord, name: string): boolean {
  const { not = [], needsCalmPressure } = medicines[name] ?? {};
  if (needsCalmPressure && pressure && !isCalm(pressure)) return true;
  const isAllergic = allergies.map(knownAs).some((known) => !known || known === name || not.includes(known));
  return (
    isAllergic ||
    others.map(knownAs).some((known) => (known ? known !== name && not.includes(known) : needsCalmPressure))
  );
}

/** The same for somebody who takes it already. */
export function refillFor(patient: PatientOnRecord, name: string): Dose | undefined {
  const dose = prescriptionFor(patient, name);
  return medicines[name]?.treatsOneIllness ? undefined : dose;
}

/** In pregnancy another one has to take their place. Most others only need another look then. */
const HARMFUL_IN_PREGNANCY = ['Atorvastatin', 'Ibuprofen', 'Lisinopril', 'Losartan'];

export const isHarmfulInPregnancy = ({ isPregnant }: PatientOnRecord, name: string): boolean =>
  isPregnant === true && HARMFUL_IN_PREGNANCY.includes(name);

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
