/*
 * Names the chat-message events, from views and sends to prescription and case outcomes.
 */
import { lowerCaseValues } from '../lower-case-values';

/** What the message events take. */
export const MessageTargets = lowerCaseValues([
  'FOLLOWUP_RECEIVE',
  'FREE_TEXT_VIEW',
  'INELIGIBLE_RX',
  'MEMBER_NAME_VIEW',
  'PATIENT_SEND',
  'PATIENT_VIEW',
  'PEDS_ONBOARDING_COVID_DISCLAIMER_VIEW',
  'PEDS_ONBOARDING_PLM',
  'PEDS_ONBOARDING_PROMPT_VIEW',
  'RENEW_RX_CASE_SUBMITTED',
  'RENEW_RX_REMINDER',
  'STATE_UNAVAILABLE',
  'TREATMENT_PLAN_WIDGET',
  'VALID_RX',
  'ZelkMD_CASE_SUBMITTED',
  'ZelkMD_STARTSTAGE_DIALOG',
]);

/**
 * Values are wholly lower case even where a key is not: `ZelkMD_CASE_SUBMITTED` gives
 * 'zelkmd_case_submitted'.
 */
export type MessageTarget = (typeof MessageTargets)[keyof typeof MessageTargets];
