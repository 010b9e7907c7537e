/** Screen types of bubbles. The member's answers take the values by which `UndoableQuestions` knows them. */
export const UICanvasTypes = {
  ANSWER: 'answer',
  MULTI_SYMPTOM_ANSWER: 'multiSymptomAnswer',
  PROFILE_ANSWER: 'profileAnswer',
  SYMPTOM_ANSWER: 'symptomAnswer',
  PRE_SHARE_ME: 'preShareMe',
  ACTION_CARD: 'canvas/action_card',
  BUSY_INDICATOR_LOTTIE: 'canvas/busy_indicator_lottie',
  CARE_PLAN_WIDGET: 'canvas/care_plan_widget',
  CHAT_END: 'canvas/chat_end',
  CHAT_ICON: 'canvas/chat_icon',
  CONDITION_ANSWER: 'canvas/condition_answer',
  DOCTOR_DIAGNOSIS: 'canvas/doctor_diagnosis',
  IMAGE_BUTTON: 'canvas/image_button',
  INFO_CARD: 'canvas/info_card',
  INTAKE_RESULTS: 'canvas/intake_results',
  INTENTS_QUICK_LINKS: 'canvas/intents_quick_links',
  KNOWLEDGE_AGENT_DIVIDER: 'canvas/knowledge_agent_divider',
  KNOWLEDGE_AGENT_FEEDBACK: 'canvas/knowledge_agent_feedback',
  LOTTIE_WITH_TEXT: 'canvas/lottie_with_text',
  MEDICAL_HISTORY: 'canvas/medical_history',
  PHOTO: 'canvas/photo',
  PRIMARY_CARE_WIDGET: 'canvas/primary_care_widget',
  REFERRAL_WIDGET: 'canvas/referral_widget',
  RESULTS: 'canvas/results',
  RESULTS_ANIMATION: 'canvas/results_animation',
  STILL_OPEN: 'canvas/still_open',
  SYNC_WIDGET: 'canvas/sync_widget',
  TAMSIC_RESULT: 'canvas/tamsic_result',
  TEXT: 'canvas/text',
  TEXT_NOTE: 'canvas/text_note',
  TEXT_WITH_VISUALIZATION: 'canvas/text_with_visualization',
  TIME_BOUNDARY: 'canvas/time_boundary',
  TREATMENT_PLAN_WIDGET: 'canvas/treatment_plan_widget',
  VIDEO_CALL: 'canvas/video_call',
  WARNING: 'canvas/warning',
  ZelkMD_PROMO_CARD: 'canvas/zelkmd_promo_card',
} as const;
export type CanvasType = (typeof UICanvasTypes)[keyof typeof UICanvasTypes];

/** Screen types of input areas. */
export const UIFooterTypes = {
  ATTRIBUTE: 'footer/attribute',
  INPUT: 'footer/input',
  LOADING_REFRESH: 'footer/loading_refresh',
  MULTI_SYMPTOM: 'footer/multi_symptom',
  NETWORK_ERROR: 'footer/network_error',
  OPEN_AGAIN: 'footer/open_again',
  PROFILE: 'footer/profile',
  PROFILE_FEATURE: 'footer/profile_feature',
  QUESTION: 'footer/question',
  SYMPTOM: 'footer/symptom',
  ZelkMD_PROMO: 'footer/zelkmd_promo',
} as const;
export type FooterType = (typeof UIFooterTypes)[keyof typeof UIFooterTypes];

/** Screen types that are run instead of drawn. */
export const UISideEffectTypes = {
  ACCOUNT: 'effect/account',
  ACCOUNT_COMPLETION: 'effect/account_completion',
  BH_RESULTS: 'effect/bh_results',
  BLOOD_PRESSURE: 'effect/blood_pressure',
  CHAT_CONTENT_MODAL: 'effect/chat_content_modal',
  CHECKOUT: 'effect/checkout',
  CLIENT_QUERY: 'effect/client_query',
  COMPLAINT: 'effect/complaint',
  CONSENT: 'effect/consent',
  DISCLAIMER: 'effect/disclaimer',
  EXCLUSION_RESULTS: 'effect/exclusion_results',
  PC_RESULTS: 'effect/pc_results',
  POPUP: 'effect/popup',
  QUESTIONNAIRE: 'effect/questionnaire',
  QUESTIONNAIRE_COMPLETED: 'effect/questionnaire_completed',
  QUESTIONNAIRE_MESSAGE: 'effect/questionnaire_message',
  SDK_PAYMENTS: 'effect/sdk_payments',
  SELECTION: 'effect/selection',
  SYSTEM_NOTIFICATION: 'effect/system_notification',
  YES_NO_POPUP: 'effect/yes_no_popup',
} as const;
export type SideEffectType = (typeof UISideEffectTypes)[keyof typeof UISideEffectTypes];

/** Screen types that are neither drawn nor run. */
export const UINoOpTypes = {
  STAR_FEEDBACK: 'noop/star_feedback',
} as const;
export type NoOpType = (typeof UINoOpTypes)[keyof typeof UINoOpTypes];

export type ScreenType = CanvasType | FooterType | SideEffectType | NoOpType;

export const SelectionMode = { MANDATORY: 'mandatory', OPTIONAL: 'optional' } as const;
export type SelectionMode = (typeof SelectionMode)[keyof typeof SelectionMode];

/** The argument of `EVENT_CHAT_FOOTER_CHANGE`. */
export const FooterVisibilityState = { Hidden: 0, Shown: 1 } as const;

/** The cards of an interview's results. */
export const UIResultCardTypes = {
  CONDITIONS_CARD: 'conditions_card',
  SINGLE_CONDITION: 'single_condition',
  ASSESSMENT_RESULT: 'assessment_result',
  ASSESSMENT_CTA: 'assessment_cta',
  TEXT_WITH_CTA: 'text_with_cta',
  IMAGE: 'image',
  ICON: 'icon',
  SCORE_CARD: 'score_card',
} as const;

export const AssessmentTypes = { TAMSIC: 'tamsic' } as const;

export const ActionIds = { COVID_CTA: 'covid_cta', COVID_INFO: 'covid_info' } as const;

/** `source` of what a clinician wrote or was written to one, and `type` of a clinician's visit. */
export const VIRTUAL_DOCTOR = 'virtual_doctor';

/** Sender id of rows that no party sent. */
export const TEMP_SENDER_ID = 'canvas';

export const CHAT_REQUEST_TIMEOUT = 30_000;
export const PREVIOUS_MESSAGES_LIMIT = 50;

/** Test id of the control that answers a question. */
export const TAP_TO_RESPOND = 'tap_to_respond';

/** Content keys. */
export const YES = 'common.yes';
export const NO = 'common.no';

export const USER_MESSAGE_MAX_WIDTH = 270;
export const ZELK_MESSAGE_MAX_WIDTH = 290;
