import type { MedicineAnswer } from './medicine-check';
import type { PatientOnRecord } from './patient-on-record';
import { type Dose, prescriptionFor } from './prescription-for';

/**
 * On every medicine but those of a renewal, which `reviewRenewal` decides on: a dose, or nothing for whom it may harm. Where
 * only the question before a medicine is missing, that is asked first.
 */
export function decideOn(patient: PatientOnRecord, name: string, check: MedicineAnswer): Dose | 'ask' | undefined {
  if (check === 'risky') return undefined;
  // The question names pregnancy, too.
  const dose = prescriptionFor({ ...patient, isPregnant: patient.isPregnant ?? false }, name);
  return check ? dose : dose && 'ask';
}
