import type { ServerMessage } from '../chat';
import type { QuestionnaireQuestion } from '../questionnaires';

/** Asks the app to run a questionnaire over the questionnaire routes. */
export interface QuestionnaireRequestMessage extends ServerMessage {
  questionnaire_type?: string;
}

/** A question that travels as a message of the chat, as its answer does. */
export type QuestionnaireQuestionMessage = Omit<ServerMessage, 'subtype' | 'data'> & QuestionnaireQuestion;
