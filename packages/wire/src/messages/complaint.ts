import type { ServerMessage } from '../chat';

/** Asks for a further complaint. The answer is a "symptom" whose `data` has the chosen code as its one key, or is empty. */
export type ComplaintMessage = ServerMessage<SearchQuestionData>;

/** The `data` of a question that is answered by searching. */
export interface SearchQuestionData {
  /** Handed back with the answer. */
  noSymptomAnswer?: string;
  /** The chosen symptom answers in this chat, instead of starting one of its own. */
  do_not_create_new_chat?: boolean;
}
