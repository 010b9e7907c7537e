/*
 * Names the wizard's buttons by the kind of screen they are on, so that the four back buttons stay
 * apart in the events.
 */
import { lowerCaseValues } from '../lower-case-values';

/** What `trackButtonPress` in the medical-history wizard takes. */
export const MedicalHistoryButtonPressTargets = lowerCaseValues([
  'CASE_NOTE_YES_BUTTON',
  'EDIT_BACK_BUTTON',
  'EDIT_REMOVE_BUTTON',
  'EDIT_SUBMIT_BUTTON',
  'GENERAL_BACK_BUTTON',
  'MAIN_ADD_BUTTON',
  'MAIN_BACK_BUTTON',
  'MAIN_EDIT_BUTTON',
  'MAIN_REMOVE_BUTTON',
  'SEARCH_BACK_BUTTON',
  'SEARCH_SELECT',
]);

/**
 * 'edit_back_button' and 'main_back_button' are different members.
 */
export type MedicalHistoryButtonPressTarget =
  (typeof MedicalHistoryButtonPressTargets)[keyof typeof MedicalHistoryButtonPressTargets];
