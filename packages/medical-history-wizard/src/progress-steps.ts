export const MEDICAL_HISTORY_TOTAL_STEPS = 9;

/** How many steps of the progress bar are filled. At 0 there would be no bar at all. */
export const MedicalHistoryProgressSteps = {
  INTRO: 0.1,
  MAIN_MEDICATION: 1,
  MAIN_CHRONIC_CONDITIONS: 2,
  MAIN_ALLERGIES: 3,
  MAIN_SURGERIES: 4,
  MAIN_FAMILY_HISTORY: 5,
  GENERAL_ETHNICITY: 6,
  GENERAL_HEIGHT_WEIGHT: 7,
  GENERAL_RISK_FACTOR: 8,
  GENERAL_CASE_NOTE: 9,
} as const;
