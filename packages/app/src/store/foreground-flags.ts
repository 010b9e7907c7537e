import { createReducer } from '@reduxjs/toolkit';
import { SET_IS_OPEN_FROM_NOTIFICATION } from './action-types';
import { defineAction } from './define-action';

export const setIsOpenFromNotification = defineAction(SET_IS_OPEN_FROM_NOTIFICATION, (isOpen: boolean) => ({
  payload: isOpen,
}));

/** Marks of this run of the app, which no later run may see. */
export const foregroundFlags = createReducer({ isAppOpenFromNotification: false }, (on) => {
  on.addCase(setIsOpenFromNotification, (_, { payload }) => ({ isAppOpenFromNotification: payload }));
});

/** A link or a notification is leading the member somewhere, and the home tab has not been shown since. */
export const isOpenFromNotification = (state: { foregroundFlags: { isAppOpenFromNotification: boolean } }) =>
  state.foregroundFlags.isAppOpenFromNotification;
