import type { IntentResult, SelectedIntent } from './search';

/** Sender id of everything that the server says. */
export const SERVER_ID = '42';

/** `type` of messages and answers that the app itself writes or compares. */
export const NetworkMessageTypes = {
  ANSWER: 'answer',
  TEXT: 'text',
  PHOTO: 'photo',
  POPUP: 'popup',
  ATTRIBUTE: 'attribute',
  INFO_CARD: 'info_card',
  CLIENT_QUERY: 'client_query',
  CLIENT_QUERY_ANSWER: 'client_query_answer',
  QUESTIONNAIRE_QUESTION: 'questionnaire_message',
  QUESTIONNAIRE_COMPLETE: 'questionnaire_complete',
  CARE_PLAN_WIDGET: 'care_plan_widget',
} as const;
export type NetworkMessageTypes = (typeof NetworkMessageTypes)[keyof typeof NetworkMessageTypes];

/** Which input area a question of type "input" asks for. */
export const InputSubtypes = {
  TEXT: 'text',
  NUMBER: 'number',
  NAME: 'name',
  EMAIL: 'email',
  DATE: 'date',
  YEAR: 'year',
  STATES: 'states',
  SYMPTOMS: 'symptoms',
  PRESCRIBABLE: 'prescribable',
  GENERAL_MEDICATION: 'general_medication',
  ZelkMD: 'zelkmd',
  ZelkMD_BUTTONS: 'zelkmd_buttons',
  OVERLAY: 'overlay',
} as const;
export type InputSubtypes = (typeof InputSubtypes)[keyof typeof InputSubtypes];

export const ActionCardTypes = {
  COVID_ASSESSMENT_RESULT: 'covid_assessment_result',
  ASSESSMENT_FOLLOWUP_RESULT: 'assessment_followup_result',
  SUB_ACUTE_RESULT: 'sub_acute_result',
} as const;
export type ActionCardTypes = (typeof ActionCardTypes)[keyof typeof ActionCardTypes];

/** What pressing a treatment-plan button does. */
export const TreatmentPlanAction = {
  WEB_FLOW: 'web_flow',
  IN_APP_NAVIGATION: 'in_app_navigation',
} as const;
export type TreatmentPlanAction = (typeof TreatmentPlanAction)[keyof typeof TreatmentPlanAction];

export const CtaTypes = {
  START_ASSESSMENT: 'start_assessment',
  COVID_ASSESSMENT: 'covid_assessment',
} as const;
export type CtaTypes = (typeof CtaTypes)[keyof typeof CtaTypes];

/** Who writes to the member: a clinician, the care team or support. */
export const ProviderType = {
  DOCTOR: 'doctor',
  CT: 'ct',
  CX: 'cx',
} as const;
export type ProviderType = (typeof ProviderType)[keyof typeof ProviderType];

export const ImageSources = {
  CAMERA: 'camera',
  GALLERY: 'gallery',
} as const;
export type ImageSources = (typeof ImageSources)[keyof typeof ImageSources];

/** Options that exclude every other option of their question. */
export const noneOfTheAboveOptionsIds: readonly string[] = ['none_of_the_above'];

/** How far the doctor service is with a case. */
export const CaseZelkMdStatus = {
  PENDING: 'pending',
  NONE: 'none',
  CLOSED: 'closed',
  IN_PROGRESS: 'in_progress',
} as const;
export type CaseZelkMdStatus = (typeof CaseZelkMdStatus)[keyof typeof CaseZelkMdStatus];

/** Kinds of chat that the app treats in a way of their own; the server has more. */
export const ChatType = {
  Intake: 'intake',
  BetweenVisitsIntake: 'between_visits_intake',
  CareTeam: 'care_team',
  Visit: 'visit',
  MedicalQuestionnaire: 'medical_questionnaire',
  Knowledge: 'knowledge',
} as const;
export type ChatType = (typeof ChatType)[keyof typeof ChatType];

/** What the doctor service wants below the conversation. */
export const ZelkMDFooterState = {
  ASYNC_CX_FOOTER: 'async_cx_footer',
  ASYNC_CX_NO_INPUT_FOOTER: 'async_cx_no_input_footer',
  ASYNC_INPUT_FOOTER: 'async_input_footer',
  WAITING_ROOM_NO_INPUT_FOOTER: 'waiting_room_no_input_footer',
  TRIAGE_MENU: 'triage_menu',
  DEFAULT: 'default',
  HIDE: 'hide',
} as const;
export type ZelkMDFooterState = (typeof ZelkMDFooterState)[keyof typeof ZelkMDFooterState];

export const ZelkMDBannerType = {
  OUTER: 'outer',
  INNER: 'inner',
  NO_INPUT: 'no_input',
} as const;
export type ZelkMDBannerType = (typeof ZelkMDBannerType)[keyof typeof ZelkMDBannerType];

/** What has to happen in the app before a footer action is sent. */
export const ActionValueHandlerType = {
  CHECK_IN: 'check_in',
  CANCEL_APPOINTMENT: 'cancel_appointment',
  POPUP: 'popup',
  SCHEDULER: 'scheduler',
  PASS_THROUGH_DIALOG: 'pass-through-dialog',
  REQUEST_APP_REVIEW: 'request-app-review',
} as const;
export type ActionValueHandlerType = (typeof ActionValueHandlerType)[keyof typeof ActionValueHandlerType];

/** A text that the app puts together itself: a content key, or a template with its variables. */
export interface ServerText {
  type: 'appString' | 'longAppString' | 'text' | 'custom';
  /** Content key for "appString" and "longAppString", template for "text". */
  value: string;
  /** Fill the template's placeholders. */
  variables?: Record<string, unknown>;
  displayValue?: string;
}

/** Payload of a message whose type isn't known yet. */
export type MessageData = Record<string, unknown>;

export interface QuestionInfo {
  question_id: string;
  question_source?: string;
}

/**
 * An entry of a conversation as it arrives, perhaps of a kind that nobody here knows. `data` depends on `type`; the type's
 * converter reads it. What is written here is a `SaidMessage` or a `GivenAnswer`.
 */
export interface ServerMessage<Data = MessageData> {
  /** Absent on messages that the app made and the server hasn't confirmed. */
  _id?: string;
  type: string;
  subtype?: string;
  /** Unlike `subtype`, which the app overwrites from the question, this one reaches the server as it is. */
  subType?: string;
  data?: Data;
  context?: Record<string, unknown>;
  contentful?: Record<string, unknown>;
  /** "virtual_doctor" marks what a clinician wrote, or was written to one. */
  source?: string;
  sender_id?: string;
  /** Whom it is about. */
  member_id?: string;
  timestamp?: number;
  question_info?: QuestionInfo;
  /** "high" lets a side effect run although other messages follow it. */
  priority?: 'high';
  userInitiated?: boolean;
  virtualDoctor?: boolean;
  action?: 'refresh_zelkmd_footer' | 'refresh_footer';
  provider_type?: ProviderType;
  zelk5c_payload?: { isQuestionnaire?: boolean };
  variables?: Record<string, unknown>;
  /** On results; the app fetches it apart and adds it. */
  ctaData?: ResultsCallToAction;
}

/** Which message the app saw last. The server refuses an answer when it has gone on since. */
export interface SyncInfo {
  latestMessageId?: string;
}

/** An answer as it is posted. */
export interface AnswerBody<Data = MessageData> extends ServerMessage<Data> {
  skip_email: boolean;
  syncInfo?: SyncInfo;
  search_session_id?: string;
  from?: 'patient';
}

export interface VisitActions {
  /** Join the chat's live channel. */
  init_pubnub?: boolean;
  undo?: boolean;
  /** Absent leaves the input area as it is. */
  free_text_available?: boolean;
}

export interface CompletionStep {
  title: ServerText;
  step_position: number;
}

export interface Visit {
  id?: string;
  /** "virtual_doctor", "care_team", "assessment", "intake" … */
  type?: string;
  messages: ServerMessage[];
  actions?: VisitActions;
  completion_steps?: CompletionStep[];
  /** 0 to 1 */
  completion?: number;
}

export interface ScheduledAppointment {
  appointment?: {
    /** Seconds since 1970, as a number or a decimal text. */
    startTime: number | string;
    visitTypeReason?: string;
  };
}

export interface Doctor {
  firstname?: string;
  lastname?: string;
  title?: string;
  pic?: string;
}

/** Texts and pictures that the content service gives a whole chat. */
export interface ChatContent {
  title?: string;
  subtitle?: string;
  iconURL?: string;
  animation?: string;
  profileAgeText?: string;
  profileGenderText?: string;
  descriptionText?: string;
  symptomsNamesText?: string;
}

/** A case as it is opened or created. */
export interface ChatStartRecord {
  id: string;
  member_id?: string;
  chief_case_id: string;
  /** Where the next older page begins; absent when there is none. */
  last_message_id?: string;
  current_stage?: string;
  /** "active" opens the care plan inside the chat. */
  care_plan_status?: string;
  zelkmd_status?: CaseZelkMdStatus;
  shared_to_doctor?: boolean;
  /** 0 to 1 */
  completion?: number;
  type: string;
  subject?: string;
  /** Codes of symptoms. */
  reported_symptoms?: string[];
  /** Oldest first. */
  visits: Visit[];
  scheduled_appointment?: ScheduledAppointment;
  /** True, false and absent mean three different things. */
  show_zelk5c_footer?: boolean;
  chat_header?: {
    age?: number | string;
    gender?: string;
    plm_text?: string;
    description?: string;
    dependent_member_name?: string;
  };
  chat_header_title?: string | ServerText;
  active_doctors?: Doctor[];
  doctor_info?: Pick<Doctor, 'title' | 'pic'>;
  treatment_plans_button?: {
    /** Whether the button is shown. */
    display: boolean;
    show_badge?: boolean;
    show_tooltip?: boolean;
    action?: { type: TreatmentPlanAction; name: string };
  };
  /** How many people answered alike. */
  plm?: number;
  content_context?: Record<string, unknown>;
  contentful?: ChatContent;
}

export interface PreviousMessages {
  last_message_id?: string;
  visits: Visit[];
}

/** What follows an answer, whether the post brings it or the live channel. */
export interface ChatReply {
  response?: { _id: string; timestamp: number; member_id?: string; source?: string };
  next_messages?: ServerMessage[];
  /** Read where `next_messages` is absent. */
  messages?: ServerMessage[];
  case_id?: string;
  zelkmd_status?: CaseZelkMdStatus;
  actions?: VisitActions;
  current_stage?: string;
  plm?: number;
  completion_steps?: CompletionStep[];
  completion?: number;
  reported_symptoms?: string[];
  chat_header_title?: string | ServerText;
  visit?: { type?: string };
  contentful?: ChatContent;
}

/** Acknowledged by its `id` before anybody reads it. */
export interface LiveMessage extends ChatReply {
  id: string;
}

export interface UndoResult {
  plm?: number;
  reported_symptoms?: string[];
  completion_steps?: CompletionStep[];
  completion?: number;
  visit?: { type?: string };
  contentful?: ChatContent;
}

/** The member's own first words in a new case. */
export interface InitialMessage {
  data: Record<string, boolean | string>;
  sender_id?: string;
  type: 'symptom' | 'condition' | 'text';
  userInitiated: true;
  userSelection?: string;
}

/** What a case is made from. */
export interface NewCase {
  type?: string;
  subject?: string;
  source?: 'app';
  member_id?: string;
  messages?: InitialMessage[];
  selection?: IntentResult;
  selected_intents?: SelectedIntent[];
  flags?: Record<string, boolean>;
  intent?: string;
  search_session_id?: string;
  appointment_id?: string;
  auto_schedule_on_demand?: boolean;
  native_video_supported?: boolean;
  parent_chat_id?: string;
  message_id?: string;
  questionnaire_id?: string;
  questionnaire_id_v2?: string;
  common_care_symptom?: string;
  /** The onboarding asks an account that has none for a name, a gender and a birth date. */
  userMissingPLMData?: boolean;
  isPreHealthChat?: boolean;
  ask_a_question?: boolean;
  /** The chat was started from another one, for a further complaint. */
  isAdditionalComplaint?: boolean;
}

/** A case in a list of chats. */
export interface ServerCase {
  id: string;
  /** The family member that the chat is about. */
  member_id?: string;
  type: string;
  subject?: string;
  title?: string;
  titleData?: Record<string, unknown>;
  chat_title_appstring?: ServerText;
  icon_url?: string;
  contentful?: { iconURL?: string; title?: string };
  unread_messages: number;
  current_visit?: {
    id: string;
    subtype?: string;
    last_readable_message?: Pick<
      ServerMessage,
      '_id' | 'type' | 'data' | 'context' | 'variables' | 'timestamp' | 'source' | 'provider_type'
    >;
  };
  chat_list_item?: { show_badge?: boolean; bold_title?: boolean; subtitle?: string | ServerText };
  current_doctor?: Doctor;
  current_stage?: string;
  zelkmd_active?: boolean;
  zelkmd_status?: CaseZelkMdStatus;
  shared_to_doctor?: boolean;
  provider_type?: ProviderType;
  is_live_visit?: boolean;
  is_after_result?: boolean;
  chat_source?: string;
  intent_picker_selection?: { type: string; code: string };
  user_general_question?: string;
  common_care_symptom?: string;
  refill_status?: { display: string; caseId: string };
  preview_msg?: string;
  care_plan?: Record<string, unknown>;
  chief_case_id: string;
  sf_case_id?: string;
  scheduled_appointment?: ScheduledAppointment;
}

/** A condition of the interview's results. */
export interface ServerCondition {
  /** Code of a content entry "condition". */
  id: string;
  /** Likelihood, 0 to 1. */
  prob?: number;
  /** How many people with similar answers had it. */
  plm?: number;
  plmContent?: string;
  seriousConditionTitle?: string;
  seriousConditionDescription?: string;
  locationDependentConditionTitle?: string;
  locationDependentConditionDescription?: string;
  sensitiveConditionSubtitle?: string;
  is_severe?: boolean;
  is_alpha?: boolean;
  is_location_dependent?: boolean;
  is_sensitive?: boolean;
  is_actionable?: boolean;
  action_text?: string | ServerText;
  action_id?: string;
  /** "removed" marks a condition that was withdrawn. */
  change?: string;
  /** A tag of its severity; the first of `context_tags` chooses the colour. */
  alert?: { value?: string; context_tags?: string[] };
}

export type ActionValueHandler =
  | { type: 'popup'; data?: ActionPopup }
  | { type: 'scheduler'; data?: { chat_id?: string } }
  /** `data` names the wizard, or its route. */
  | { type: 'pass-through-dialog'; data?: string; metadata?: Record<string, unknown> }
  | { type: Exclude<ActionValueHandlerType, 'popup' | 'scheduler' | 'pass-through-dialog'> };

export type ActionPopup = Partial<Record<'title' | 'body' | 'cancelButton' | 'submitButton', ServerText>>;

/** Sent back unchanged when the control is pressed. */
export interface FooterAction {
  key?: string;
  [field: string]: unknown;
}

export interface FooterControl {
  text: ServerText;
  action_payload: FooterAction;
  value_handler?: ActionValueHandler;
}

export interface SurveyQuestion {
  identifier: string;
  title: ServerText;
  options: OverlayButton[];
}

/** A choice of the sheet that covers the input area. */
export interface OverlayButton {
  identifier: string;
  text: ServerText;
  /** "scheduler", "action", "surveys_v2", "intake", "care_team" … */
  type: string;
  data?: { uri?: string; title?: string; surveys?: SurveyQuestion[] };
  next?: { content: { headerTitle: ServerText }; buttons: OverlayButton[] };
  sf_case_id?: string;
  intake_intents?: Array<{ id: string | number }>;
  action?: Record<string, unknown>;
  value_handler?: ActionValueHandler;
}

/** What the doctor service offers below the conversation. */
export interface FooterPayload {
  state?: ZelkMDFooterState;
  /** Its presence alone allows free text. */
  footer_input?: Record<string, unknown>;
  banner?: { type: ZelkMDBannerType; icon?: string; text?: ServerText; action?: FooterControl };
  footer_title?: { title_icon?: string; title_text?: ServerText; question?: ServerText; title_action?: FooterControl };
  triage_menu?: {
    subtype?: InputSubtypes;
    hide_navigate_to_health_chat?: boolean;
    check_in?: boolean;
    scheduled_appointment?: ScheduledAppointment;
    triage_buttons?: Array<FooterControl & { disclaimer?: { text: ServerText } }>;
    buttons?: OverlayButton[];
  };
  analytics_payload?: Record<string, unknown>;
  require_payment?: {
    key: string;
    requiresPayment?: boolean;
    cart?: Record<string, unknown>;
    products?: Array<{ id: string }>;
    check_types?: string[];
    visit_subtype?: string;
    chat_type?: string;
    chatType?: string;
    flow?: string;
  };
  should_retry_request?: boolean;
  max_retries?: number;
}

/** Offer of the doctor service, shown with an interview's results. */
export interface ResultsOffer {
  value: string;
  display: string | ServerText;
  /** What comes before the answer. Any type but the first two names a disclaimer. */
  valueHandler?:
    | { type: 'popup'; data: Partial<Record<'title' | 'body' | 'button', ServerText>> }
    | { type: 'dialer'; data: string | ServerText }
    | { type: 'disclaimer'; data: string; metadata?: Record<string, unknown> };
  source?: string;
  promo_data?: ResultsPromotion;
  promo_sticker_data?: ResultsPromotion;
  sticker_data?: { text: ServerText; icon?: string };
}

export interface ResultsPromotion {
  title?: ServerText;
  subTitle?: ServerText;
  buttonText?: ServerText;
  price?: ServerText;
  titleString?: string;
  subTitleString?: string;
  buttonTextString?: string;
  showPromoText?: boolean;
  showPromoButton?: boolean;
  icon?: string;
}

export interface ResultsCallToAction {
  post_results_cta: ResultsOffer[];
  is_carousel?: boolean;
  assessments_card_ctas?: Array<{ type: string; enabled: boolean }>;
}
