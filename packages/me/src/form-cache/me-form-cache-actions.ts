import { createAction } from '@reduxjs/toolkit';
import type { PendingAnswer } from './me-form-cache';

/** Says whose answers follow; empty means the account holder. */
export const setMember = createAction('drelm/meFormCache/SET_ME_MEMBER', (memberId: string) => ({
  payload: { memberId },
}));

/** Registers what the backend holds. */
export const addQuestions = createAction(
  'drelm/meFormCache/ADD_QUESTIONS',
  (questions: { id: string; value?: unknown }[]) => ({ payload: { questions } }),
);

export const setLocalValue = createAction(
  'drelm/meFormCache/SET_LOCAL_VALUE',
  (questionId: string, answer: PendingAnswer['answer'], object?: string, cdmParams?: unknown) => ({
    payload: { questionId, answer, object, cdmParams },
  }),
);

export const clearMeState = createAction('drelm/meFormCache/CLEAR_ME_STATE');
