import type { AxiosResponse } from 'axios';
import { get, patch, post, remove } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import type {
  AnswerBody,
  ChatReply,
  ChatStartRecord,
  CtaTypes,
  Doctor,
  NewCase,
  PreviousMessages,
  ResultsCallToAction,
  ServerCase,
  ServerMessage,
  SyncInfo,
  UndoResult,
} from '#/wire/src/chat';
import type { GivenAnswer } from '#/wire/src/messages/given-answer';
import type { PTTRecord } from '#/wire/src/ptt';
import type { QuestionnaireReply } from '#/wire/src/questionnaires';
import { encrypted } from '../encrypted';

interface Limits {
  /** Milliseconds. */
  timeout?: number;
  signal?: AbortSignal;
}

/** Conversations: a chat of the app is a case of the backend. */
export const chats = {
  getNewMessages: (timestamp: number | undefined) => get<NewMessages>('/api/v2/messages', { params: { timestamp } }),

  getCasesWithContent: ({ get_onboarding_cases = false, status, ...filter }: CaseFilter) =>
    get<{ cases: ServerCase[] }>('/api/v2/chats', {
      params: { ...filter, status: status || undefined, get_onboarding_cases },
    }),

  /** One member's, or the newest of the family. Nothing where there is none. */
  getCareTeamChat: (memberId?: string) =>
    get('/api/v2/chats', {
      params: { chatType: 'care_team', patient_id: memberId },
      read: ({ data }: AxiosResponse<{ cases: ServerCase[] }>) => data.cases[0],
    }),

  /** Nothing when the member has none. */
  getPrimaryCareChat: () =>
    get('/api/v2/chats/primary_care/ongoing_care', {
      read: ({ data }: AxiosResponse<ServerCase | undefined>) => (data?.id ? data : undefined),
    }),

  createCase: (newCase: NewCase, options?: Limits) => post<ChatStartRecord>('/api/v2/chats', newCase, options),

  getCase: (chatId: string, query?: { messagesLimit?: number }, options?: Limits) =>
    get<ChatStartRecord>(path`/api/v2/chats/${encrypted(chatId)}`, { ...options, params: query }),

  getCasePreviousMessages: (
    chatId: string,
    query: { lastMessageId?: string; messagesLimit?: number },
    options?: Limits,
  ) => get<PreviousMessages>(path`/api/v2/chats/${encrypted(chatId)}/messages`, { ...options, params: query }),

  getCaseMessageById: (chatId: string, messageId: string) =>
    get<ServerMessage>(path`/api/v2/chats/${encrypted(chatId)}/messages/${messageId}`),

  sendCaseMessage: (chatId: string, message: CaseMessage, options?: Limits) =>
    post<ChatReply>(path`/api/v2/chats/${encrypted(chatId)}/messages`, message, options),

  /** The same route for a questionnaire that is answered as messages of its chat. */
  sendQuestionnaireMessage: (chatId: string, message: QuestionnaireMessage, options?: Limits) =>
    post<QuestionnaireReply>(path`/api/v2/chats/${encrypted(chatId)}/messages`, message, options),

  sendAck: (liveMessageId: string) => post<void>(path`/api/v2/messages/${liveMessageId}/ack`),

  sendCaseCloseMessage: (chatId: string, content: { timeout: number }) =>
    post<void>(path`/api/v2/chats/${encrypted(chatId)}/close_visit_message`, content),

  updateReadMessages: (chatId: string, changes: { last_message_read: string }) =>
    patch<void>(path`/api/v2/chats/${encrypted(chatId)}`, changes),

  updateChat: (chatId: string, changes: { intent: string }) =>
    patch(path`/api/v2/chats/${encrypted(chatId)}`, changes, { read: () => undefined }),

  undoMessageCase: (chatId: string, messageId: string, data: { syncInfo: SyncInfo }) =>
    remove<UndoResult>(path`/api/v2/chats/${encrypted(chatId)}/messages/${encrypted(messageId)}`, data),

  undoMultipleMessagesPerCase: (chatId: string, messageId: string, data: { syncInfo: SyncInfo }) =>
    remove<UndoResult>(path`/api/v2/chats/${encrypted(chatId)}/messages_undo/${encrypted(messageId)}`, data),

  removeCase: (chatId: string) => remove<void>(path`/api/v2/chats/${encrypted(chatId)}`),

  deleteChat: (chatId: string) => remove<void>(path`/api/v2/chats/${encrypted(chatId)}`),

  saveCaseNote: (chatId: string, case_note: string | undefined) =>
    post<void>(path`/api/v2/chats/${encrypted(chatId)}/case_note`, { case_note }),

  trackServerEvent: (chatId: string, payload: Record<string, unknown>) =>
    post<void>(path`/api/v2/chats/${encrypted(chatId)}/track_event`, { payload }),

  getCtaPromoFooter: (chatId: string, options?: Limits) =>
    get<ResultsCallToAction>(path`/api/v2/post_results_cta/${encrypted(chatId)}`, options),

  /** Without a `message` in the reply nothing happens. */
  cta: (chatId: string, type: CtaTypes) =>
    post<{ message?: GivenAnswer }>(path`/api/v2/chats/${encrypted(chatId)}/cta`, { type }),

  /** `value` is the value of the option that the member chose. */
  getActiveDoctors: (value: string, chatId: string) =>
    get<Doctor[]>(path`/api/v2/zelk4c/active_doctors/${encrypted(chatId)}/${value}`),

  getChatPTT: (chatId: string, conditionId: string) =>
    get<PTTRecord>(path`/api/v2/chats/${encrypted(chatId)}/ptt/${conditionId}`),

  getPTT: (conditionId: string) => get<PTTRecord>(path`/api/v2/ptt/${conditionId}`),

  checkIsStateInWhitelist: (choice: { selected_state: string; caseId?: string; chatId?: string }) =>
    post('/api/v2/states/validate_whitelisted', choice),

  getUnreadMessagesCount: () => get<number>('/api/v2/chats/all/unread_messages_count'),
};

interface CaseFilter {
  content?: boolean;
  status?: string;
  get_onboarding_cases?: boolean;
  patient_id?: string;
}

interface NewMessages {
  sync_timestamp: number;
  response: Array<{
    interviewId: string;
    userId: string;
    message: Pick<ServerMessage, 'timestamp' | 'source'> & { /** Milliseconds. */ sending_time?: number };
  }>;
}

/** `data` is a record as a rule, and a bare value in answer to some message types. */
type CaseMessage = Omit<AnswerBody, 'data'> & { data?: unknown };

interface QuestionnaireMessage {
  type: 'answer' | 'undo';
  data?: unknown;
  question_info?: { question_id: string };
  syncInfo: SyncInfo;
}
