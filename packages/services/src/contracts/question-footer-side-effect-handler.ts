import type { ServerMessage } from '#/wire/src/chat';

export interface QuestionContext {
  showActivity?: () => void;
  hideActivity?: () => void;
  messageData?: ServerMessage['data'];
}

/** Implemented in `app/src/services/chat/question-footer-bridge`. */
export interface QuestionFooterSideEffectHandler {
  /** True when the side effect has dealt with the option and no answer is to be sent. */
  handleSideEffect(name: string, context?: QuestionContext): Promise<boolean | undefined>;
}
