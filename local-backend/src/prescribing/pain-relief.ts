import { allergiesIn, illnessesIn } from '../catalogue/known-as';
import type { PatientOnRecord } from './patient-on-record';
import { NEEDS_A_LOOK } from './prescription-for';

/** Conditions, medicines and allergies with which somebody is better off without ibuprofen. */
const NOT_WITH_IBUPROFEN = [
  ...['Acid reflux', 'Aspirin', 'Asthma', 'High blood pressure', 'Type 2 diabetes'],
  ...['Amlodipine', 'Fluoxetine', 'Hydrochlorothiazide', 'Lisinopril', 'Losartan', 'Metformin', 'Metoprolol'],
  ...['Sertraline', 'Valsartan'],
];

const YEAR = 12;

export type PainRelief = 'either' | 'acetaminophen';

/**
 * What may be taken without a prescription, in the amount on the label. Nothing under two years of age, where the label
 * names none, nor with something that the catalogue doesn't know.
 */
export function painReliefFor({ months, isPregnant, allergies, others }: PatientOnRecord): PainRelief | undefined {
  const notWith = allergies.flatMap(allergiesIn);
  const known = [...notWith, ...others.flatMap(illnessesIn)];
  if (months === undefined || months < 2 * YEAR || notWith.includes('Acetaminophen')) return undefined;
  if (known.some((name) => !name || NEEDS_A_LOOK.includes(name))) return undefined;
  const isFree = !isPregnant && months < 65 * YEAR && !notWith.includes('Ibuprofen');
  return isFree && !known.some((name) => name && NOT_WITH_IBUPROFEN.includes(name)) ? 'either' : 'acetaminophen';
}
