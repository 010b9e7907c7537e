export const YES_NO_QUESTION_TYPE = 'yes-no';
export const MULTI_CHOICE_QUESTION_TYPE = 'multi-choice';

/** What an answer and its undoing are posted as. */
export const ChatMessageType = { ANSWER: 'answer', UNDO: 'undo' } as const;

/** Two buttons stand side by side, more of them in a list. */
export function buttonsSubtypeFor(options: readonly unknown[]) {
  return options.length === 2 ? YES_NO_QUESTION_TYPE : MULTI_CHOICE_QUESTION_TYPE;
}
