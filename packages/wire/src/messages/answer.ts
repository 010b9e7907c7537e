import type { ServerMessage, ServerText } from '../chat';

/** What the member answered to a question of buttons, cards or typing. */
export interface AnswerMessage extends ServerMessage<AnswerData> {
  /** "symptom_cards" when the answer was given on cards. */
  representation?: string;
}

export interface AnswerData {
  value?: unknown;
  /** False and null show no bubble. Of cards: the values that were chosen. */
  display?: string | number | boolean | null | ServerText | unknown[];
  /** The cards that were offered. */
  options?: Array<{ value?: unknown; iconURL?: string; name?: string }>;
  /** Shown when no card was chosen. */
  noAnswerTitle?: string;
}
