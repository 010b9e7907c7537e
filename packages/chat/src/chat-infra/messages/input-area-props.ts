import type { IntentResult } from '#/wire/src/search';
import type { FooterType } from '../../constants';
import type { FooterListener } from '../chat-footer/footer-listener';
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
  /** The chat's patient, where its message names none. */
  patientId?: string;
  disableAutofocus?: boolean;
  isAdditionalComplaint?: boolean;
  /** The chat that a search result leads to takes this one's place. */
  onStartNewChat?: (selection: IntentResult, options: { memberId?: string }) => void;
  /** Only the core footer passes it. */
  footerModel?: FooterListener;
  onCTAPress?: (offer: ChosenOffer) => void;
}

/** An offer of the doctor service that the member has chosen. */
export interface ChosenOffer {
  /** Carries the choice out. */
  onSelectZelkMD: () => void;
  [field: string]: unknown;
}
