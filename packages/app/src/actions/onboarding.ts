/*
 * Builds the actions that mark steps of onboarding and registration; the values sit directly on
 * the action with no `payload` around them, so a reducer reads `action.isPellor` or
 * `action.result`.
 */
import type { RegisteredUser } from '#/wire/src/users';
import {
  COMPLETE_ONBOARDING,
  REACHED_FIRST_IRR,
  REGISTER_USER_SUCCESS,
  UPDATE_PELLOR_STATUS,
} from '../store/action-types';
import { defineAction } from '../store/define-action';

export const completeOnboarding = defineAction(COMPLETE_ONBOARDING, (isPellor: boolean) => ({ isPellor }));

export const registerUserSuccess = defineAction(
  REGISTER_USER_SUCCESS,
  (result: Pick<RegisteredUser, 'install_id' | 'deviceToken' | 'name' | '_id' | 'member_id'>) => ({ result }),
);

export const updatePellorStatus = defineAction(UPDATE_PELLOR_STATUS, (isPellorLoggedIn: boolean) => ({
  isPellorLoggedIn,
}));

/**
 * Takes no argument: this creator can report the step as reached, not take it back.
 */
export const setReachedFirstIRR = defineAction(REACHED_FIRST_IRR, () => ({ result: true }));
