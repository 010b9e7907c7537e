// Fetched together: the two flows share screens.
export { MedicalHistorySyncPrep } from './medical-history-sync-prep/medical-history-sync-prep';
export { PreVisitPrep } from './pre-visit-prep/pre-visit-prep';
