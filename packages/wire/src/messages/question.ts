import type { NewCase, ServerMessage, ServerText } from '../chat';
import type { RenewalOrder } from '../prescriptions';

/** The `representation` of a question that is answered with pictures, and of its answer. */
export const SYMPTOM_CARDS = 'symptom_cards';

export type Wording = string | ServerText;

export type QuestionSubtypes =
  | 'button'
  | 'yes-no'
  | 'yes-no-notsure'
  | 'single-choice'
  | 'multi-choice'
  | 'additional-symptoms'
  | 'disclaimer'
  | 'consent'
  | 'yes-no-popup'
  | 'system-notification'
  | 'system-location';

/** A question that is answered by choosing. Its `subtype`, one of `QuestionSubtypes`, says how. */
export interface QuestionMessage extends ServerMessage<QuestionData> {
  /** "symptom_cards" asks for cards in place of buttons. */
  representation?: string;
  /** Of the popup that holds a long list. */
  title?: ServerText;
  prompt?: ServerText;
  none_option?: NoneOption;
  case_id?: string;
}

export type NoneOption = { display?: { value: Wording } };

export type QuestionData = ChoiceData & CardsData & DisclaimerData;

type ChoiceData = {
  options?: ServerOption[];
  /** Stays in view beside a long list. */
  main_option?: ServerOption;
  open_list_title?: ServerText;
  prompt?: ServerText;
  show_footer?: boolean;
  /** "mandatory" forbids an empty choice. */
  selection_mode?: string;
  lastButton?: SubmitTexts<string>;
  /** Wins over `lastButton`. */
  multi_choice_button?: SubmitTexts<Wording>;
  /** What the member's bubble reads when nothing was chosen. */
  noAnswerTitle?: string;
  skipAnswerTitle?: string;
  centered?: boolean;
  /** Content keys of a short and a long explanation, and the name in the long one. */
  collapsed?: string;
  expanded?: string;
  name?: string;
};

/** The `resolved…` fields and plain labels are written out already, and win over what names content. */
type CardsData = {
  closeInfo?: string;
  labels?: {
    popupTitle?: ServerText;
    buttonLabel?: ContentKey;
    noSelectionButtonLabel?: ContentKey;
    footerButtonLabel?: ContentKey;
  };
  otherSymptoms?: ServerOption[];
  secondaryButton?: { display?: ContentKey; action?: string };
  footerSecondaryButton?: { display?: ContentKey; action?: string };
  resolved_options?: SymptomOption[];
  resolvedOtherSymptoms?: SymptomOption[];
  resolvedFooterSecondaryButton?: { label?: string; action?: string };
  sdkSecondaryButton?: { display?: string; action?: string };
  popupTitle?: string;
  buttonLabel?: string;
  noSelectionButtonLabel?: string;
  footerButtonLabel?: string;
};

/** Of the subtype "consent", the fields of what is to be agreed to. */
type DisclaimerData = Omit<ConsentRequest, 'options'> & {
  isInfoDisclaimer?: boolean;
  body?: string;
  submit_title?: string;
};

type ContentKey = { value?: string };

export type SubmitTexts<Text> = { none?: Text; done?: Text; skip?: Text };

export type ServerOption = {
  value?: unknown;
  display?: Wording;
  controlDisplay?: Wording;
  /** Of "additional-symptoms", whose options come ready to be shown. */
  title?: string;
  contentContext?: Record<string, unknown>;
  valueHandler?: ValueHandler;
  /** Names something that the app does when the option is chosen. */
  sideEffect?: string;
  secondary?: boolean;
  centered?: boolean;
  /** Chosen in advance. */
  selected?: boolean;
  /** Of a long list: it stands on the submit button while nothing is chosen. */
  isCTA?: boolean;
  iconURL?: string;
  detailedDescription?: string;
  shapeProps?: { fontWeight?: string | number; color?: string };
  /** Of "consent": the answer names the ticked agreements by their keys. */
  key?: string;
  text?: string;
  link?: string;
  checked?: boolean;
  /** On the first option of a yes-no popup. */
  prompt?: Wording;
};

export type SymptomOption = { value: unknown; name?: string; iconURL?: string; detailedDescription?: string };

export interface HandlerSettings {
  metadata?: Record<string, unknown>;
  screenList?: string[];
  /** The member's bubble reads the value itself. */
  showValueMessage?: boolean;
}

/** A step between the tap and the answer. */
export type ValueHandler = HandlerSettings &
  (
    | { type?: undefined; data?: undefined }
    | { type: 'open-search'; data?: ServerOption[] }
    /** `data` names the wizard or the disclaimer, or its route. */
    | { type: 'pass-through-dialog' | 'disclaimer'; data?: string }
    | { type: 'value-override-wizard'; data?: OverrideRequest }
    | { type: 'popup'; data?: PopupTexts }
    | { type: 'generic-disclaimer'; data?: { name?: string; body?: Wording; submitTitle?: Wording } }
    | { type: 'open-link'; data?: { link_url?: string | ContentAddress; analytics_name?: string } }
    | { type: 'common-care-condition'; data?: string }
    | { type: 'go-to-app-chat'; data?: NewCase }
    | { type: 'navigation'; data?: { subtype?: string } }
  );

export type PopupTexts = Partial<Record<'title' | 'body' | 'button', Wording>>;

/** Which field of which content entry holds it. */
type ContentAddress = { type: string; value: string; field: string };

/** For a screen whose result takes the place of the option's value. `subtype` chooses the screen, which reads its own fields. */
export interface OverrideRequest extends ConsentRequest, RenewalOrder {
  subtype?: string;
  value?: unknown;
  picturePrefix?: string;
  skipSetDefault?: boolean;
  patientState?: string;
  sfCaseId?: string;
  caseId?: string;
  visitReasons?: string[];
  medicalChatIntentId?: string;
}

/** What is to be agreed to. */
export interface ConsentRequest {
  title?: string;
  subtitle?: string;
  submitTitle?: string;
  options?: ConsentOption[];
  /** Accepting is the only way out. */
  forceSubmit?: boolean;
  /** Leaves out what most callers have asked for elsewhere. */
  excludeAgreements?: boolean;
  /** Whether the last step asks if the health record may be shared. By default the edition's rule. */
  asksForExchange?: boolean;
}

/** An agreement that the member is asked to tick. */
export interface ConsentOption {
  key: string;
  /** Markdown. */
  text: string;
  /** Address of the agreement's document. */
  link?: string;
  checked?: boolean;
}
