/*
 * Names the disclaimers whose viewing is tracked, 'MY_RESULTS' as 'my_results'.
 */
import { lowerCaseValues } from '../lower-case-values';

/** What `trackDisclaimerView` takes. */
export const DisclaimerTargets = lowerCaseValues([
  'CARE_PLAN_MODEL',
  'CARE_PLAN_TAB',
  'MANAGE_PROFILES_EMPTY_STATE',
  'MENTAL_HEALTH_RESULTS',
  'MY_RESULTS',
  'SHARE_YOUR_LOCATION',
  'TRANSCRIPTION_DISCLAIMER',
]);

/**
 * Takes the lower-case values; a key in capitals does not compile.
 */
export type DisclaimerTarget = (typeof DisclaimerTargets)[keyof typeof DisclaimerTargets];
