import { objToBase64String } from '#/http-client/src/obj-to-base64-string';
import { get } from '#/http-client/src/operation';
import type { CodedResult, IntentResult } from '#/wire/src/search';

interface Query {
  /** Absent for the full list. */
  q?: string;
  limit?: number | 'all';
  search_session_id?: string;
}

interface IntentQuery extends Query {
  is_additional_complaint?: boolean;
  memberId?: string;
  interview_id?: string;
  excludeActions?: string[];
}

/** Searches that don't depend on a member. */
export const search = {
  getIntents: (query: IntentQuery) => get<IntentResult[]>('/api/v2/search/intents', { params: query }),

  getPrescribableDrugs: (query: Query) => get<CodedResult[]>('/api/v2/search/drugs', { params: query }),

  /** `analytics` says from which conversation the search was made. */
  searchMedications: (
    query: Query & { useVarnel?: boolean },
    analytics?: { chat_id?: string; medical_case_id?: string; visit_id?: string },
  ) =>
    get<CodedResult[]>('/api/v2/search/medications', {
      params: query,
      headers: analytics && { analytics_data: objToBase64String(analytics) },
    }),

  searchSpecializations: (query: Query) => get<CodedResult[]>('/api/v2/search/specializations', { params: query }),

  searchConditions: (query: Query) => get<CodedResult[]>('/api/v2/search/conditions', { params: query }),

  searchTests: (query: Query) => get<CodedResult[]>('/api/v2/search/tests', { params: query }),
};
