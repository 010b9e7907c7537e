import type { FooterType } from '../../constants';
import type { OnAnswer } from './answer-record';
import type { MessageOf } from './screen-message';

/** What an input area is drawn with: the fields of its message, and the chat around it. */
export type InputAreaProps<Type extends FooterType> = MessageOf<Type> & InputAreaChat;

export interface InputAreaChat {
  /** An answer to an interview's question also takes the area away and lets the chat go on. */
  onAnswer: OnAnswer;
  /** Takes the area away without an answer. */
  resolve?: () => void;
  chatId?: string;
  disableAutofocus?: boolean;
  isAdditionalComplaint?: boolean;
  onSelectPreshareCategories?: () => void;
}
