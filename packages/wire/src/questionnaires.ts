/** The questionnaires that the app names itself; the server knows more. */
export const QuestionnaireType = {
  ED_ASSESSMENT: 'ed_assessment',
  BH_ASSESSMENT: 'bh_assessment',
  ED_REASSESSMENT: 'ed_reassessment',
  BH_REASSESSMENT: 'bh_reassessment',
} as const;

/**
 * The keys and the texts on the wire differ in places: `NUMERIC` is 'integer' and
 * `MEDICATION_SELECT` is 'medication-search'. Compare a question's `subtype` with these values,
 * never with a key put into lower case.
 */
export const QuestionnaireMessageSubType = {
  MULTIPLE_CHOICE: 'multi-choice',
  SINGLE_CHOICE: 'single-choice',
  YES_NO: 'yes-no',
  YES_NO_NOTSURE: 'yes-no-notsure',
  NUMERIC: 'integer',
  MEDICATION_SELECT: 'medication-search',
  BOOLEAN: 'boolean',
  FREE_TEXT: 'free-text',
  DATE_PICKER: 'date-picker',
  YEAR_PICKER: 'year-picker',
  STATIC_SCREEN: 'static-screen',
  ADDRESS: 'address',
  PHARMACY: 'pharmacy',
  BLOOD_PRESSURE: 'blood-pressure',
  SEARCH: 'search',
  PHOTO: 'photo',
} as const;
export type QuestionnaireMessageSubType = ValueOf<typeof QuestionnaireMessageSubType>;

export const QuestionInfoType = { DISCLAIMER: 'disclaimer', POPUP: 'popup' } as const;

export const QuestionnaireMessageDisplayType = { DROPDOWN: 'dropdown' } as const;

/**
 * 'transition' is a layout here and also a subtype in `StaticScreenSubtype`. The compiler accepts
 * either constant in both fields, so a mix-up of the two goes unnoticed for that one value.
 */
export const StaticScreenLayout = {
  ITEMS: 'items',
  BULLETS: 'bullets',
  TRANSITION: 'transition',
  DOWNLOAD: 'download',
  STEPPER: 'stepper',
} as const;

export const StaticScreenCtAction = { NAVIGATION: 'navigation', CONTINUE: 'continue' } as const;

export const StaticScreenSubtype = {
  INTRO: 'intro',
  REJECTION: 'rejection',
  SUCCESS: 'success',
  TRANSITION: 'transition',
} as const;

/**
 * Union of an object's values: for `QuestionInfoType` it gives 'disclaimer' | 'popup'. It depends
 * on `as const`; without that the values would widen to string and any text would pass.
 */
type ValueOf<Enumeration> = Enumeration[keyof Enumeration];

export interface QuestionnaireOption {
  option_id: string;
  content: string;
}

export interface QuestionnaireQuestion {
  question_id?: string;
  /** Set when the question is a message of a chat. */
  _id?: string;
  subtype?: QuestionnaireMessageSubType;
  /** Markdown. */
  content?: string;
  pre_messages?: string[];
  options?: QuestionnaireOption[];
  /**
   * Held apart from `options`, so code that walks only that list misses this choice.
   */
  none_option?: QuestionnaireOption;
  placeholder?: string;
  display_type?: ValueOf<typeof QuestionnaireMessageDisplayType>;
  info?: QuestionnaireInfo;
  step_index?: number;
  /** Whose blood pressure is recorded. */
  case_id?: string;
  member_id?: string;
  data?: StaticScreenData;
}

export interface QuestionnaireInfo {
  type?: ValueOf<typeof QuestionInfoType>;
  content?: string;
  button?: string;
  /** Ids of the options that it belongs to; without any, it belongs to the question. */
  show_if_answer_in?: string[];
}

/** A page that asks nothing. */
export interface StaticScreenData {
  subtype?: ValueOf<typeof StaticScreenSubtype>;
  layout?: ValueOf<typeof StaticScreenLayout>;
  content?: string;
  image?: QuestionnairePicture;
  items?: Array<{ icon?: QuestionnairePicture; title?: string; subtitle?: string }>;
  bullets?: string[];
  steps?: string[];
  /** How many steps are complete. */
  activeStep?: number;
  /**
   * The type doesn't tie `url` to `action`: a 'navigation' without an address compiles, so check
   * `url` before using it.
   */
  cta?: { text?: string; action?: ValueOf<typeof StaticScreenCtAction>; url?: string };
}

export interface QuestionnairePicture {
  url?: string;
  width?: number;
  height?: number;
}

/**
 * `line2` is required, so an address without a second line still needs a string there. The postal
 * code is `postalCode` here but `postal_code` in `PostalAddress`, so one can't stand in for the
 * other without mapping.
 */
export interface AddressAnswer {
  line1: string;
  line2: string;
  postalCode: string;
  city: string;
  /** The two-letter code. */
  state: string;
  country: string;
}

export interface PharmacyAnswer {
  name: string;
  address: Omit<AddressAnswer, 'line2'>;
}

export interface QuestionnaireStep {
  question: QuestionnaireQuestion;
  /** 0 to 1 */
  completion: number;
  disable_back?: boolean;
  /**
   * Its shape isn't fixed by the type, so narrow it before it fills in a control.
   */
  previous_answer?: unknown;
}

export interface QuestionnaireCompletion {
  type: 'questionnaire_complete';
  questionnaire_response_id: string;
}

/**
 * Only the completion has a `type`, so the union is told apart by `'type' in reply`; reading
 * `reply.type` directly doesn't compile.
 */
export type QuestionnaireReply = QuestionnaireStep | QuestionnaireCompletion;

/** What the questionnaire about mental health came to: depression as PHQ-9, anxiety as GAD-7. */
export interface BhResults {
  /**
   * `scores`, `ranges` and `content.scoreInfo` share the keys `phq9` and `gad7`, so one key finds
   * a score, its maximum and its explanation. `content.score` breaks the pattern: its depression
   * texts go with `phq9`, its anxiety texts with `gad7`.
   */
  scores: { phq9: number; gad7: number };
  ranges: { phq9: { max: number }; gad7: { max: number } };
  treatmentEligibility: boolean;
  redirectUrl?: string;
  content: {
    header: string;
    footer: string;
    plan: string;
    terms: string;
    claim?: { number: string; text: string };
    score: { depressionLabel: string; depressionMessage: string; anxietyLabel: string; anxietyMessage: string };
    scoreInfo: { phq9: { title: string; body: string }; gad7: { title: string; body: string } };
  };
}
