/** Sent as `ctaText` with button-press and modal events. */
export const ButtonCtaText = {
  SCHEDULE_THIS_TIME: 'schedule_this_time',
  CHECK_YOUR_SYMPTOMS: 'Check your symptoms',
  GET_TREATMENT_NOW: 'Get treatment now',
  MANAGE_CHRONIC_CONDITION: 'Manage chronic condition',
  IMPROVE_MENTAL_HEALTH: 'Improve mental health',
  REFILL: 'Refill a prescription',
  GET_CARE_CHILD: 'Get care for your child',
  GET_CARE: 'Get care now',
  SEARCH_SYMPTOMS_CONDITIONS: 'Search symptoms or conditions',
  VIEW_MORE: 'View more',
  GET_TEST: 'Get a test or screening',
  GET_REFERRAL: 'Get a referral to see a specialist',
  ASK_QUESTION: 'Ask a medical question',
  GET_WELLNESS: 'Get a wellness check',
  ATTACHMENT: 'attachment',
  ATTACHMENT_SUBMITTED: 'attachment_submitted',
  CAMERA: 'camera',
  SUBMIT_PHOTO: 'submit_photo',
  SCHEDULE_APPOINTMENT: 'schedule_appointment',
  CANCEL: 'cancel',
  NEVERMIND_SHIP_TO_ME: 'Nevermind, ship it to me',
  CONTINUE_TO_PICKUP: 'Continue to pick up',
} as const;

/**
 * The values of the table, not its keys: 'Refill a prescription' fits and 'REFILL' does not. It
 * stays a union of literals only because the table is `as const`; otherwise it would widen to
 * `string`. Table and type share one name, so a single import brings both.
 */
export type ButtonCtaText = (typeof ButtonCtaText)[keyof typeof ButtonCtaText];
