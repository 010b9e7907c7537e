import type { ServerMessage, ServerText } from '../chat';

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

type DisclaimerData = {
  isInfoDisclaimer?: boolean;
  title?: string;
  body?: string;
  submit_title?: string;
  /** The same, of the subtype "consent". */
  submitTitle?: string;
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
  /** On the first option of a yes-no popup. */
  prompt?: Wording;
};

export type SymptomOption = { value: unknown; name?: string; iconURL?: string; detailedDescription?: string };

/** A step between the tap and the answer; `data` depends on `type`. */
export type ValueHandler = {
  type?: string;
  data?: unknown;
  metadata?: Record<string, unknown>;
  screenList?: string[];
  /** The member's bubble reads the value itself. */
  showValueMessage?: boolean;
};
