import { CLEAR, FIRST_LAUNCH, LOGOUT } from '../store/action-types';
import type { FirstLaunchStatusEnum } from '../store/chats/chats-state';
import { defineAction } from '../store/define-action';

export const logout = defineAction(LOGOUT, () => ({}));

/** Empties the store; nothing of the member is kept, not even the language. */
export const clear = defineAction(CLEAR, () => ({}));

export const setFirstLaunchStatus = defineAction(FIRST_LAUNCH, (firstLaunchStatus: FirstLaunchStatusEnum) => ({
  payload: { firstLaunchStatus },
}));
