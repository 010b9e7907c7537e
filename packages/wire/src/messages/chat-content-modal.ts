import type { ServerMessage } from '../chat';

/** Opens a page over the chat. The subtype says which. */
export type ChatContentModalMessage = ServerMessage<ChatContentModalData>;

export const ChatContentModalSubtypes = {
  SUCCESS_SCREEN: 'success-screen',
  INTRO_SCREEN: 'intro-screen',
  PC_WELCOME_SCREEN: 'pc-welcome-screen',
  PC_WELCOME_SCREEN_V2: 'pc-welcome-screen-v2',
  PC_WAITING_ROOM: 'pc-waiting-room',
  ASSESSMENT_WEBFLOW: 'assessment_webflow',
  TREATMENT_PREFERENCES: 'treatment_preferences',
  ASSESSMENT_REJECTED: 'assessment_rejected',
} as const;
export type ChatContentModalSubtypes = (typeof ChatContentModalSubtypes)[keyof typeof ChatContentModalSubtypes];

export interface ChatContentModalData extends ModalPageData {
  /** The content entry that a success page shows. */
  contentData?: { code?: string; type?: string };
  chief_complaint?: string;
  chief_case_id?: string;
  chat_id?: string;
  /** From when on a rejected assessment may be taken again, in milliseconds since 1970. */
  enable_assessment_date?: number | null;
}

/** What any page shows. */
export interface ModalPage {
  headerTitle?: string;
  title?: string;
  /** Markdown. */
  description?: string;
  buttonTitle?: string;
  image?: { url?: string };
  textAlignment?: 'left' | 'center' | 'right';
  /** The page's funnel event. */
  analyticsName?: string;
}

export interface ModalPageData extends ModalPage {
  /** The waiting room's button; the action "schedule_appointment" opens the scheduler. */
  secondaryButtonTitle?: string;
  secondaryButtonAction?: string;
  /** The first welcome page's way to urgent care. */
  urgentCareCtaButtonTitle?: string;
  urgentCareCtaButton?: string;
  /** All that the second welcome page shows. */
  content?: PcWelcomeContent;
}

export interface PcWelcomeContent {
  /** "generic" or "custom". */
  intro_type?: string;
  header?: string;
  image?: { url?: string };
  title?: string;
  sectionMedicalHeader?: string;
  sectionMedicalBody?: string;
  sectionWelcomeHeader?: string;
  sectionWelcomeBody?: string;
  sectionPersonalizedHeader?: string;
  sectionPersonalizedBody?: string;
  sectionSummaryHeader?: string;
  sectionSummaryBody?: string;
  continueButton?: string;
  urgentCareButton?: string;
}
