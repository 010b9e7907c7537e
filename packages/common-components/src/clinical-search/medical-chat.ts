import { createService } from '#/http-client/src/create-service';
import { get, post } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import type { HistoryChanges, ServerHistory } from '#/wire/src/medical-history';
import type { ChatIntentRecord } from '#/wire/src/search';
import { getMedicalChatClient } from './clinical-search-client';

interface MedicalHistoryReply {
  data: ServerHistory;
}

/** The medical chat service: the reasons for a visit, and the member's medical history. */
export const medicalChat = createService(
  {
    getIntentsFromServer: () =>
      get<ChatIntentRecord[]>('/v1/intents', { read: ({ data }: { data: { data: ChatIntentRecord[] } }) => data.data }),

    getMedicalHistory: (memberId: string, caseId?: string) => get<MedicalHistoryReply>(historyPath(memberId, caseId)),

    postMedicalHistory: (changes: HistoryChanges, memberId: string, caseId?: string) =>
      post<MedicalHistoryReply>(historyPath(memberId, caseId), changes),
  },
  getMedicalChatClient,
);

function historyPath(memberId: string, caseId: string | undefined) {
  return caseId && readFlag('enable-visit-intake-medical-history-sync', false)
    ? path`/v2/conversation/${memberId}/${caseId}/medical-history`
    : path`/v2/medical-history/${memberId}`;
}
