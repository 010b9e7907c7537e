import { reads } from '#/http-client/src/test/reads';
import { api } from '../api';
import { CHAT } from './ids';

export const questionnairesCalls = {
  initQuestionnaire: () => reads(api.initQuestionnaire('ed_assessment', CHAT), 'question', 'completion'),
  initQuestionnaireWithId: () => reads(api.initQuestionnaireWithId('habits', CHAT), 'question'),
  getQuestionnaire: () => api.getQuestionnaire('habits', CHAT),
  getOngoingQuestionnaire: async () => {
    const { question } = await api.initQuestionnaire('ed_assessment', CHAT);
    expect(await api.getOngoingQuestionnaire(CHAT, 'ed_assessment')).toEqual([question.question_id]);
  },
  getQuestionnaireQuestion: async () => {
    const { question } = await api.initQuestionnaire('ed_assessment', CHAT);
    return reads(api.getQuestionnaireQuestion(String(question.question_id), CHAT), 'question');
  },
  answerQuestionnaireQuestion: async () => {
    const { question } = await api.initQuestionnaire('ed_assessment', CHAT);
    expect(await api.answerQuestionnaireQuestion(CHAT, String(question.question_id), true)).toHaveProperty('question');
  },
  setQuestionnaire: () => api.setQuestionnaire(CHAT, { id: 'q1' }),
};
