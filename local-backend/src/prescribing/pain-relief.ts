import { knownAs } from '../catalogue/known-as';
import type { PatientOnRecord } from './patient-on-record';

/** Conditions, medicines and allergies with which somebody is better off without ibuprofen. */
const NOT_WITH_IBUPROFEN = [
  ...['Aspirin', 'Asthma', 'High blood pressure', 'Type 2 diabetes'],
  ...['Amlodipine', 'Lisinopril', 'Losartan', 'Metformin', 'Metoprolol', 'Sertraline'],
];

const YEAR = 12;

export type PainRelief = 'either' | 'acetaminophen' | { notIbuprofenWith: string };

/**
 * What may be taken without a prescription, in the amount on the label. Nothing under two years of age, where the label
 * names none, nor with something that the catalogue doesn't know.
 */
export function painReliefFor({ months, isPregnant, allergies, others }: PatientOnRecord): PainRelief | undefined {
  const notWith = allergies.map(knownAs);
  const known = [...notWith, ...others.map(knownAs)];
  if (months === undefined || months < 2 * YEAR || known.includes(undefined)) return undefined;
  if (notWith.includes('Acetaminophen')) return undefined;
  const reason = known.find((name) => name && NOT_WITH_IBUPROFEN.includes(name));
  if (reason) return { notIbuprofenWith: reason };
  const isFree = !isPregnant && months < 65 * YEAR && !notWith.includes('Ibuprofen');
  return isFree ? 'either' : 'acetaminophen';
}
