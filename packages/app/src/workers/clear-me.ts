import { isAnyOf } from '@reduxjs/toolkit';
import { resetMeState } from '#/me/src/form-cache/me-form-cache-actions';
import { clear, logout } from '../actions/auth';
import { resetForNewUser } from '../actions/user/user-actions';
import type { Worker } from './worker';

/** The answers of a member who left are nobody else's. */
export const clearMe: Worker = (startListening) => {
  startListening({
    matcher: isAnyOf(logout, clear, resetForNewUser),
    effect: (_, { dispatch }) => void dispatch(resetMeState()),
  });
};
