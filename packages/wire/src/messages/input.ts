import type { ServerMessage } from '../chat';
import type { StateOption } from '../states';
import type { SearchQuestionData } from './complaint';

/** A question that is answered by typing, picking or searching; its `subtype` is one of `InputSubtypes`. */
export interface InputMessage extends ServerMessage<InputData> {
  case_id?: string;
  visit_id?: string;
}

export interface InputData extends TextInputData, StatesInputData, SearchQuestionData {
  /** Of a date: it is a birth date of the account holder, who is an adult. */
  isAdultBirthDate?: boolean;
  /** Of a date: it is the birth date of a child, who is 17 or younger. */
  isChildBirthDate?: boolean;
}

export interface TextInputData {
  /** "saveName": the text is checked as a name and becomes the user's. "saveBirthDate": the date does. */
  sideEffect?: string;
  initialValue?: string;
  placeholder?: string;
  /** Shown when a text is refused. */
  error?: string;
  infoText?: string;
  hasSkipButton?: boolean;
  skipButtonText?: string;
  keyboardType?: 'default' | 'decimal-pad' | 'number-pad' | 'email-address';
  multiline?: boolean;
  maxLength?: number;
  disableAnswerAnimation?: boolean;
}

export interface StatesInputData {
  options?: readonly StateOption[];
  defaultValue?: StateOption;
  validation?: StateValidation;
}

export interface StateValidation {
  /** The codes of the states that may be chosen; records where there is a list for employees too. */
  whiteList?: Array<string | { value?: string }>;
  /** Takes the white list's place. */
  whiteListEmployees?: Array<{ code: string; isEmployeeOnly?: boolean }>;
  /** Why a state is refused. The body's value is a content key. */
  error?: { title?: string; body?: { value?: string } };
  /** The notice of a state for employees only has the texts of `error`. */
  forceReceivedWhiteListValidation?: boolean;
  /** Codes of the states in which the member first has to accept the popup's texts. */
  askConsentForStates?: string[];
  popupTitle?: { resolved?: { value?: string } };
  popupBody?: { resolved?: { value?: string } };
  /** With "primary_care" the member accepts the notice of privacy practices before any answer. */
  chatType?: string;
}
