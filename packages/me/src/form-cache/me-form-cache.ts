import { createReducer } from '@reduxjs/toolkit';
import { addQuestions, clearMeState, setLocalValue, setMember } from './me-form-cache-actions';

/** An answer that the backend doesn't have yet. */
export interface PendingAnswer {
  /** Whose it is: another member may be shown before it is sent. */
  memberId: string;
  questionId: string;
  answer: { value: unknown; invalidate_previous: boolean };
  /** What was edited, for analytics. */
  object?: string;
  cdmParams?: unknown;
}

export interface MeFormCacheState {
  /** Whose profile is shown; empty means the account holder. */
  memberId: string;
  /** By question, what the backend holds. */
  values: Record<string, unknown>;
  pending: PendingAnswer[];
}

const initialState: MeFormCacheState = { memberId: '', values: {}, pending: [] };

/** The answers of the profile's screens, shown at once and sent later. */
export const meFormCache = createReducer(initialState, (on) => {
  on.addCase(setMember, (cache, { payload }) => {
    cache.memberId = payload.memberId;
  })
    .addCase(addQuestions, (cache, { payload }) => {
      for (const { id, value } of payload.questions) cache.values[id] = value;
    })
    .addCase(setLocalValue, (cache, { payload }) => {
      const { memberId } = cache;
      const others = cache.pending.filter(
        (other) => other.memberId !== memberId || other.questionId !== payload.questionId,
      );
      cache.pending = [...others, { memberId, ...payload }];
    })
    .addCase(clearMeState, () => initialState);
});
