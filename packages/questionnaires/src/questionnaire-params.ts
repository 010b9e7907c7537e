import type { QuestionnaireQuestion, QuestionnaireReply, QuestionnaireStep } from '#/wire/src/questionnaires';

/** What the opener gives the questionnaire screen. In place of an absent function the questionnaire routes are called. */
export interface QuestionnaireParams {
  chatId?: string;
  questionnaire_type?: string;
  /** Of the chat's message that led to it. */
  messageId?: string;
  /** The first is shown without fetching anything. */
  messages?: QuestionnaireQuestion[];
  completion?: number;
  /** To the first of the messages. */
  previousAnswer?: unknown;
  getQuestionnaire?: GetQuestionnaire;
  submitAnswer?: SubmitAnswer;
  undoAnswer?: UndoAnswer;
  /** Gets the id of the response. Closing the screen is the opener's business, here and in `onCancel`. */
  finishQuestionnaire?: (responseId: string) => unknown;
  onCancel?: () => void;
  /** Unless it is false, closing leads back to where the questionnaire was opened, and not to the chats. */
  overrideCancelQuestionnaire?: boolean;
}

/**
 * Starts or resumes, and never rejects. "failed" is a failure of which the member has been told; nothing means that
 * there is no question to ask, as when the message's questionnaire was answered before.
 */
export type GetQuestionnaire = (
  type: string,
  chatId: string,
  onOngoing?: (questionIds: string[]) => void,
  messageId?: string,
) => Promise<QuestionnaireStep | 'failed' | undefined>;

export type SubmitAnswer = (answer: {
  caseId: string;
  latestQuestionId: string;
  data: unknown;
}) => Promise<QuestionnaireReply>;

export type UndoAnswer = (chatId: string, questionId: string) => Promise<QuestionnaireStep>;
