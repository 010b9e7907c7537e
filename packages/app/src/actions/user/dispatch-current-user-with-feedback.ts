/*
 * Turns a dispatched save into a promise by waiting for the success or failure event that carries
 * its request id.
 */
import type { Dispatch } from '@reduxjs/toolkit';
import { random } from '#/platform/src/random';
import { Emitter } from '#/utils/src/events/events';
import { UPDATE_USER_FAILURE, UPDATE_USER_SUCCESS } from '../../store/action-types';
import { type UserUpdate, updateCurrentUser } from './user-actions';

/** Updates the user and tells whether the main backend took it. */
export function dispatchCurrentUserWithFeedback(dispatch: Dispatch, update: UserUpdate): Promise<boolean> {
  const requestId = random.uuid();
  return new Promise((resolve) => {
    // An event without an id settles the promise too, since nothing tells it apart from this
    // request's own.
    const settle = (isSaved: boolean) => (id?: unknown) => {
      // Another update may end first.
      if (id !== undefined && id !== requestId) return;
      Emitter.removeListener(UPDATE_USER_SUCCESS, onSuccess);
      Emitter.removeListener(UPDATE_USER_FAILURE, onFailure);
      resolve(isSaved);
    };
    const onSuccess = settle(true);
    const onFailure = settle(false);
    // Listening starts before the dispatch, or an outcome told during it would be missed and the
    // promise would stay pending.
    Emitter.addListener(UPDATE_USER_SUCCESS, onSuccess);
    Emitter.addListener(UPDATE_USER_FAILURE, onFailure);
    dispatch(updateCurrentUser(update, requestId));
  });
}
