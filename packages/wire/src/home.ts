import type { CaseZelkMdStatus, ScheduledAppointment, ServerCase } from './chat';
import type { IntentResult } from './search';

/** Kinds of care button on the home tab. */
export const HomeButtonsType = {
  URGENT_CARE: 'urgent_care',
  ONGOING_CARE: 'ongoing_care',
  CHAT_TRIAGE: 'chat_triage',
  ANNUAL_CHECKUP: 'annual_checkup',
  ANNUAL_WELLNESS_VISIT: 'annual_wellness_visit',
  MENTAL_HEALTH: 'mental_health',
  COMMON_CARE: 'common_care',
  ASK_QUESTION: 'ask_question',
  COVID: 'covid',
  GET_PRESCRIPTION: 'get_prescription',
  ADD_CHILDREN: 'add_children',
} as const;
export type HomeButtonsType = (typeof HomeButtonsType)[keyof typeof HomeButtonsType];

/** Why a primary-care chat is opened. */
export const ChatIntent = {
  CHRONIC_CONDITION: 'chronic_condition',
  CHECK_UP: 'check_up',
  GET_CARE: 'get_care',
  GET_PRESCRIPTION: 'get_prescription',
  MENTAL_HEALTH: 'mental_health',
  GET_TEST: 'get_test',
  GET_REFERRAL: 'get_referral',
  ASK_QUESTION: 'ask_question',
  GET_WELLNESS: 'get_wellness',
  GET_CARE_CHILD: 'get_care_child',
} as const;
export type ChatIntent = (typeof ChatIntent)[keyof typeof ChatIntent];

/** Sections of a landing page. Editors write these values by hand: compare in lower case, blanks and hyphens as "_". */
export const SectionType = {
  CHECKLIST: 'checklist',
  CAROUSEL: 'carousel',
  CTA: 'cta',
  ACCORDION: 'accordion',
  LIST: 'list',
} as const;
export type SectionType = (typeof SectionType)[keyof typeof SectionType];

export const SectionItemType = {
  BIG_ICON: 'big_icon',
  SMALL_ICON: 'small_icon',
  MEDIUM_ICON: 'medium_icon',
} as const;
export type SectionItemType = (typeof SectionItemType)[keyof typeof SectionItemType];

export const CtaType = {
  DANGER: 'danger',
  DEFAULT: 'default',
} as const;
export type CtaType = (typeof CtaType)[keyof typeof CtaType];

export interface HomeButton {
  type: HomeButtonsType | 'intake';
  content: { title: string; subtitle?: string; icon?: string };
  /** Anything but "100%" is half a row wide. */
  styles?: { width?: string };
  intent?: ChatIntent;
}

export interface Homepage {
  cases?: ServerCase[];
  buttons?: HomeButton[];
  new_message?: Record<string, unknown>;
  plm?: number;
  banner?: Record<string, unknown>;
  narrow_banner?: Record<string, unknown>;
}

/** The chats triage screen. Without its search section or its footer the app shows an error. */
export interface HomeTriage {
  primary_care_case?: {
    id: string;
    zelkmd_status: CaseZelkMdStatus;
    scheduled_appointment?: ScheduledAppointment;
    care_plan?: { health_issues: string[] };
  };
  content: {
    title: string;
    image_uri?: string;
    symptoms_search_section: { title: string; input_placeholder: string; view_more_button_text: string };
    health_issues_section?: { title: string; pc_cta_button_text: string };
    footer: { disclaimer_text: string; get_support_text: string; emergency_message_text: string };
    buttons?: HomeButton[];
  };
  cases: Array<Pick<ServerCase, 'id' | 'type' | 'title' | 'subject' | 'unread_messages' | 'current_visit'>>;
  common_issues: IntentResult[];
}

/** An entry of the common-care list. */
export interface CommonSymptom {
  code: string;
  /** Content keys. */
  name: string;
  subtitle: string;
  iconURL?: string;
  url?: string;
  openURLInWebView?: boolean;
  showWebviewHeader?: boolean;
  isSupportingPeds?: boolean;
  shouldChooseChiefComplaint?: boolean;
}

/** A message of the engagement service that the home tab, the chats tab or the notifier shows. */
export interface ContentCard {
  id: string;
  /** "Classic", "Captioned", … */
  type: string;
  title?: string;
  cardDescription?: string;
  image?: string;
  url?: string;
  /** Label of the link. */
  domain?: string;
  openURLInWebView?: boolean;
  created: number;
  expiresAt: number;
  viewed: boolean;
  clicked: boolean;
  pinned: boolean;
  dismissible: boolean;
  /** `screen`: "home_tab", "chats_tab" or "notifier_tab". */
  extras: Record<string, string>;
}
