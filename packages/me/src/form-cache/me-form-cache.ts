import { createReducer, original } from '@reduxjs/toolkit';
import { memberProvider } from '#/utils/src/members/member-provider';
import type { CdmParams } from '#/wire/src/profile';
import {
  addQuestions,
  clearMeState,
  confirmValues,
  dropValues,
  resetMeState,
  setLocalValue,
} from './me-form-cache-actions';

/** An answer that the backend doesn't have yet. */
export interface PendingAnswer {
  /** Whose it is; empty means the account holder. */
  memberId: string;
  questionId: string;
  answer: { value: unknown; invalidate_previous: boolean };
  /** What was edited, for analytics. */
  object?: string;
  cdmParams?: CdmParams;
}

export interface MeFormCacheState {
  /** By member and question, what the backend holds. The account holder's have the empty key. */
  known: Record<string, Record<string, unknown> | undefined>;
  /** Oldest first; one at most for a member's question. */
  pending: PendingAnswer[];
}

export interface StateWithMeFormCache {
  meFormCache: MeFormCacheState;
}

const initialState: MeFormCacheState = { known: {}, pending: [] };

/** The answers of the profile's screens, shown at once and sent later. */
export const meFormCache = createReducer(initialState, (on) => {
  on.addCase(addQuestions, (cache, { payload: { memberId, questions } }) => {
    const registered = Object.fromEntries(questions.map(({ id, value }) => [id, value]));
    cache.known[whose(memberId)] = { ...cache.known[whose(memberId)], ...registered };
  })
    .addCase(setLocalValue, (cache, { payload }) => {
      const others = cache.pending.filter((other) => !isAnswerTo(other, payload.memberId, payload.questionId));
      cache.pending = [...others, payload];
    })
    .addCase(confirmValues, (cache, { payload: sent }) => {
      for (const { memberId, questionId, answer } of sent) {
        cache.known[whose(memberId)] = { ...cache.known[whose(memberId)], [questionId]: answer.value };
      }
      cache.pending = without(sent, original(cache));
    })
    .addCase(dropValues, (cache, { payload }) => {
      cache.pending = without(payload, original(cache));
    })
    .addCase(clearMeState, (cache, { payload }) => {
      delete cache.known[whose(payload.memberId)];
    })
    .addCase(resetMeState, () => initialState);
});

/** The pending answer, else what the backend holds. */
export function getValue(cache: MeFormCacheState, memberId: string, questionId: string): unknown {
  const pending = cache.pending.find((answer) => isAnswerTo(answer, memberId, questionId));
  return pending ? pending.answer.value : cache.known[whose(memberId)]?.[questionId];
}

/** Of one member, where one is named. */
export function getPendingData({ pending }: Pick<MeFormCacheState, 'pending'>, memberId?: string): PendingAnswer[] {
  return memberId === undefined ? pending : pending.filter((answer) => whose(answer.memberId) === whose(memberId));
}

function isAnswerTo(answer: PendingAnswer, memberId: string, questionId: string): boolean {
  return answer.questionId === questionId && whose(answer.memberId) === whose(memberId);
}

/** The profile tab means the account holder by naming nobody, while a chat names their id. */
const whose = (memberId: string) => (memberId === memberProvider.mainMember?.id ? '' : memberId);

/** By identity: an answer that has replaced one of these meanwhile stays. */
function without(answers: PendingAnswer[], cache: MeFormCacheState | undefined): PendingAnswer[] {
  return cache?.pending.filter((answer) => !answers.includes(answer)) ?? [];
}
