import { get, post } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import type { QuestionnaireReply, QuestionnaireStep } from '#/wire/src/questionnaires';

/** Questions about one chat, which travels as a plain id. */
export const questionnaires = {
  /** 409: the message that offers the questionnaire was used already. */
  initQuestionnaire: (questionnaire_type: string, chatId: string, message_id?: string) =>
    post<QuestionnaireStep>('/api/v2/questionnaires/init', { questionnaire_type, message_id }, { params: { chatId } }),

  initQuestionnaireWithId: (questionnaire_id: string, chatId: string) =>
    post<QuestionnaireStep>(
      '/api/v2/questionnaires/init',
      { questionnaire_type: 'invalid', questionnaire_id },
      { params: { chatId } },
    ),

  getQuestionnaire: (questionnaireId: string, chatId: string) =>
    get(path`/api/v2/questionnaires/${questionnaireId}`, { params: { chatId } }),

  /** Ids of the questions asked so far; the last is the one to go on with. 404 and 409: there is none to resume. */
  getOngoingQuestionnaire: (chatId: string, questionnaireType: string, message_id?: string) =>
    get<string[]>(path`/api/v2/questionnaires/${questionnaireType}/ongoing`, { params: { chatId, message_id } }),

  getQuestionnaireQuestion: (questionId: string, chatId: string) =>
    get<QuestionnaireStep>(path`/api/v2/questionnaires/questions/${questionId}`, { params: { chatId } }),

  answerQuestionnaireQuestion: (chatId: string, questionId: string, answer: unknown) =>
    post<QuestionnaireReply>(path`/api/v2/questionnaires/questions/${questionId}`, { answer }, { params: { chatId } }),

  setQuestionnaire: (chat_id: string, questionnaire: unknown) =>
    post('/api/v2/questionnaires/append', { chat_id, questionnaire }),
};
