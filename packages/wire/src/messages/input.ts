import type { ServerMessage } from '../chat';
import type { SearchQuestionData } from './complaint';

/** A question that is answered by typing, picking or searching; its `subtype` is one of `InputSubtypes`. */
export interface InputMessage extends ServerMessage<InputData> {
  member_id?: string;
  case_id?: string;
  visit_id?: string;
}

export interface InputData extends TextInputData, SearchQuestionData {
  /** Of a date: it is a birth date of the account holder, who is an adult. */
  isAdultBirthDate?: boolean;
}

export interface TextInputData {
  /** "saveName": the text is checked as a name and becomes the user's. */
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
