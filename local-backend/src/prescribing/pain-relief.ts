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
 * names none.
 */
export function painReliefFor(patient: PatientOnRecord): PainRelief | undefined {
  const { months, isPregnant } = patient;
  if (months === undefined || months < 2 * YEAR || !mayFollowLabel(patient, 'Acetaminophen')) return undefined;
  const isFree = !isPregnant && months < 65 * YEAR && mayFollowLabel(patient, 'Ibuprofen');
  return isFree && !knownOf(patient).some((name) => name && NOT_WITH_IBUPROFEN.includes(name))
    ? 'either'
    : 'acetaminophen';
}

/** Whether the label tells this patient enough: not with something that needs a look, or that the catalogue doesn't know. */
export function mayFollowLabel(patient: PatientOnRecord, name: string): boolean {
  const isAllergic = patient.allergies.flatMap(allergiesIn).includes(name);
  return !isAllergic && knownOf(patient).every((known) => known && !NEEDS_A_LOOK.includes(known));
}

const knownOf = ({ allergies, others }: PatientOnRecord) => [
  ...allergies.flatMap(allergiesIn),
  ...others.flatMap(illnessesIn),
];
