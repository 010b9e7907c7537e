import { createAction } from '@reduxjs/toolkit';
import type { PendingAnswer } from './me-form-cache';

// Every answer names its member, since screens of several members can be open at once. Empty is the account holder.

/** Registers what the backend holds. */
export const addQuestions = createAction(
  'drelm/meFormCache/ADD_QUESTIONS',
  (memberId: string, questions: Array<{ id: string; value?: unknown }>) => ({ payload: { memberId, questions } }),
);

export const setLocalValue = createAction<PendingAnswer>('drelm/meFormCache/SET_LOCAL_VALUE');

/** Sends the pending answers now. `object` names what was edited, for analytics. */
export const flush = createAction('drelm/meFormCache/FLUSH', (object?: string) => ({ payload: { object } }));

/** The backend has these answers. */
export const confirmValues = createAction<PendingAnswer[]>('drelm/meFormCache/CONFIRM_VALUES');

/** These answers will never be sent. */
export const dropValues = createAction<PendingAnswer[]>('drelm/meFormCache/DROP_VALUES');

/** A member's profile has closed. What is not sent yet stays. */
export const clearMeState = createAction('drelm/meFormCache/CLEAR_ME_STATE', (memberId: string) => ({
  payload: { memberId },
}));

/** The user has left, and takes all answers along. */
export const resetMeState = createAction('drelm/meFormCache/RESET_ME_STATE');
