import { reads } from '#/http-client/src/test/reads';
import { requestLog } from '../../../../local-backend/src/core/request-log';
import { api } from '../api';
import { CHAT, MEMBER } from './ids';

export const chatsCalls = {
  getNewMessages: () => reads(api.getNewMessages(0), 'sync_timestamp', 'response'),
  getCasesWithContent: async () => {
    await reads(api.getCasesWithContent({ content: true, patient_id: MEMBER }), 'cases');
    const query = { content: ['true'], patient_id: [MEMBER], get_onboarding_cases: ['false'] };
    expect(requestLog.current.at(-1)?.query).toEqual(query);
  },
  getCareTeamChat: () => reads(api.getCareTeamChat(), 'id', 'current_visit'),
  getPrimaryCareChat: () => reads(api.getPrimaryCareChat(), 'id'),
  createCase: () =>
    reads(api.createCase({ type: 'primary_care', subject: 'primary_care', source: 'app' }), 'id', 'chief_case_id'),
  getCase: () => reads(api.getCase(CHAT, { messagesLimit: 1 }, { timeout: 3500 }), 'chief_case_id', 'visits'),
  getCasePreviousMessages: async () => {
    const { last_message_id: lastMessageId } = await api.getCase(CHAT, { messagesLimit: 1 });
    return reads(api.getCasePreviousMessages(CHAT, { lastMessageId, messagesLimit: 2 }), 'visits');
  },
  getCaseMessageById: async () => reads(api.getCaseMessageById(CHAT, await lastMessageOf(CHAT)), '_id', 'data'),
  sendCaseMessage: async () => {
    const question_id = await lastMessageOf('chat-new');
    const answer = { type: 'answer', data: { value: 'today' }, question_info: { question_id }, skip_email: false };
    const syncInfo = { latestMessageId: question_id };
    return reads(api.sendCaseMessage('chat-new', { ...answer, syncInfo }), 'response', 'next_messages');
  },
  sendQuestionnaireMessage: async () => {
    const syncInfo = { latestMessageId: await lastMessageOf('chat-care-team') };
    return api.sendQuestionnaireMessage('chat-care-team', { type: 'answer', data: true, syncInfo });
  },
  sendAck: () => api.sendAck('live-1'),
  sendCaseCloseMessage: () => api.sendCaseCloseMessage(CHAT, { timeout: 35_000 }),
  updateReadMessages: async () => api.updateReadMessages(CHAT, { last_message_read: await lastMessageOf(CHAT) }),
  updateChat: async () => expect(await api.updateChat(CHAT, { intent: 'get_care' })).toBeUndefined(),
  undoMessageCase: async () => {
    const last = await lastMessageOf(CHAT);
    return reads(
      api.undoMessageCase(CHAT, 'intake-under-way-answer-2', { syncInfo: { latestMessageId: last } }),
      'completion',
    );
  },
  undoMultipleMessagesPerCase: async () => {
    const syncInfo = { latestMessageId: await lastMessageOf(CHAT) };
    return reads(api.undoMultipleMessagesPerCase(CHAT, 'intake-under-way-answer-1', { syncInfo }), 'completion');
  },
  removeCase: () => api.removeCase(CHAT),
  deleteChat: () => api.deleteChat(CHAT),
  saveCaseNote: () => api.saveCaseNote(CHAT, 'Allergic to nuts'),
  trackServerEvent: () => api.trackServerEvent(CHAT, { event_name: 'step' }),
  getCtaPromoFooter: () => reads(api.getCtaPromoFooter(CHAT), 'post_results_cta'),
  cta: () => reads(api.cta('chat-results', 'start_assessment'), 'message'),
  getActiveDoctors: async () => expect(await api.getActiveDoctors('yes', 'chat-closed')).toHaveLength(1),
  getChatPTT: () => reads(api.getChatPTT(CHAT, 'common_cold'), 'results', 'plm', 'conditionId'),
  getPTT: () => reads(api.getPTT('common_cold'), 'results'),
  checkIsStateInWhitelist: () => api.checkIsStateInWhitelist({ selected_state: 'MA', chatId: CHAT }),
  getUnreadMessagesCount: async () => expect(await api.getUnreadMessagesCount()).toEqual(expect.any(Number)),
};

const VISIT = 'chat-visit-today';

export const footersCalls = {
  getZelkMDFooterPayload: () => reads(api.getZelkMDFooterPayload(VISIT), 'state'),
  postZelkMDFooterAction: () => reads(api.postZelkMDFooterAction(VISIT, { key: 'live_visit' }), 'state'),
  refreshZelkMDFooter: () => reads(api.refreshZelkMDFooter(VISIT, ''), 'state'),
  getZelkMDFooterPayloadV2: () => reads(api.getZelkMDFooterPayloadV2(VISIT), 'state'),
  sendZelkMDFooterActionV2: () => api.sendZelkMDFooterActionV2(VISIT, { key: 'live_visit' }),
  getFooterPayload: () => reads(api.getFooterPayload(VISIT), 'state'),
  sendFooterAction: () => api.sendFooterAction(VISIT, { key: 'live_visit' }),
};

async function lastMessageOf(chatId: string): Promise<string> {
  const { visits } = await api.getCase(chatId);
  return visits.at(-1)?.messages.at(-1)?._id ?? '';
}
