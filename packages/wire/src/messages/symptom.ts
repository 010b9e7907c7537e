import type { ServerMessage } from '../chat';
import type { PromptContent, PromptFields } from './prompt';

/** The question about one symptom, or the member's answer to it. */
export interface SymptomMessage extends ServerMessage<SymptomData>, PromptFields {
  /** "icons", "buttons", or absent for yes and no. */
  display_type?: string;
  show_icon?: boolean;
  show_title?: boolean;
  contentful?: SymptomContent;
  /** What the member chose in the search that opened the chat; null where the search was cancelled. */
  userSelection?: string | null;
}

/** Of a yes-or-no question and its answer, the one key is the symptom's code. */
export interface SymptomData {
  symptom_id?: string;
  answers?: ServerAnswer[];
  /** Of an answer given on icons, which is the `payload` alone. */
  answer_id?: string;
  /** Of an answer given on buttons. */
  payload?: AnswerPayload;
  display?: SymptomOption['display'];
  [code: string]: unknown;
}

export type SymptomContent = PromptContent & {
  name?: string;
  title?: string;
  iconURL?: string;
  animation?: string;
  detailedDescription?: string;
  /** Yes first, then no. */
  options?: Array<{ title: string; value: unknown }>;
  noSymptomAnswer?: string;
};

export interface ServerAnswer {
  payload: AnswerPayload;
  display: {
    /** "1" is the positive answer. */
    answer_code: string;
    not_sure?: boolean;
    /** The answer's texts, with keys in snake case. */
    resolved?: Record<string, unknown>;
  };
}

export type AnswerPayload = { symptom_id: string; answer_id: string };

/** A server answer with its texts, as the app shows it and posts it. */
export type SymptomOption = {
  payload: AnswerPayload;
  display: {
    symptom?: Record<string, unknown>;
    answer_code: string;
    /** What the member's bubble reads. */
    answer_display_string?: string;
    /** What the button reads. */
    display_string?: string;
    not_sure?: boolean;
  };
};
