import { lowerCaseValues } from '../lower-case-values';

/** What `trackButtonPress` in the medical-history wizard takes. */
export const MedicalHistoryServerEvents = lowerCaseValues([
  'MEDICAL_HISTORY_INTRO_COMPLETED',
  'MEDICAL_HISTORY_SECTION_BYPASSED',
]);

export type MedicalHistoryServerEvent = (typeof MedicalHistoryServerEvents)[keyof typeof MedicalHistoryServerEvents];
