import type { CaseZelkMdStatus, ServerMessage } from '../chat';

/** Points the member onward, with one button. */
export interface ReferralMessage extends ServerMessage<ReferralData> {
  case_id?: string;
}

/** Each text is the default for the content key beside it. */
export interface ReferralData {
  title?: string;
  titleKey?: string;
  description?: string;
  descriptionKey?: string;
  /** Address of an SVG picture. */
  icon?: string;
  button: ReferralButton;
  analytics_target?: string;
  /** What is to be measured, one of `MeasurementTypes`. */
  messageType?: string;
}

export interface ReferralButton {
  code: string;
  codeKey?: string;
  action?: ReferralAction;
  /** Opened when the app has no handler for the action, or the handler fails. */
  deeplink?: string;
  /** Of the case behind a questionnaire's button. */
  qx_status?: CaseZelkMdStatus;
}

export interface ReferralAction {
  /** The server has more types than the app has handlers. */
  type?: string;
  questionnaire_id?: string;
  questionnaire_id_v2?: string;
  chat_id?: string;
}

export const ReferralWidgetActionTypes = {
  startLiveVisit: 'start_live_visit',
  scheduleWellnessVisit: 'schedule_wellness_visit',
  chatQuestionnaire: 'chat_questionnaire',
  inAppNavigation: 'in_app_navigation',
  questionnaire: 'questionnaire',
  redirectChat: 'redirect_chat',
} as const;

/** "ed", "mental_health" and "renew_rx" have no handler: their buttons bring a link. */
export const RerouteWidgetsActionTypes = {
  bh_refill: 'bh_refill',
  bh_assessment: 'bh_assessment',
  ed: 'ed',
  mental_health: 'mental_health',
  primary_care: 'primary_care',
  urgent_care: 'urgent_care',
  renew_rx: 'renew_rx',
  measurement: 'measurement',
} as const;

export const AsyncCxWidgetsActionTypes = {
  schedule_appointment: 'schedule_appointment',
  appointment_check_in: 'appointment_check_in',
} as const;

/** Posted to the doctor service's footer. */
export const WidgetActionKeys = {
  preventativeWellnessVisit: 'preventative_wellness_visit',
  liveVisit: 'live_visit',
} as const;

export const MeasurementTypes = { bloodPressure: 'blood_pressure' } as const;
