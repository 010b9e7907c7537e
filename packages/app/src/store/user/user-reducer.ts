import { createReducer } from '@reduxjs/toolkit';
import type { User, UserProfile } from '#/wire/src/users';
import { clear, logout } from '../../actions/auth';
import {
  completeOnboarding,
  registerUserSuccess,
  setReachedFirstIRR,
  updatePellorStatus,
} from '../../actions/onboarding';
import {
  resetForNewUser,
  type SanitizedUpdate,
  setEmployee,
  setFlags,
  setHasUCOnlyFlag,
  setHuberoConfirmationToken,
  setIdentityData,
  setIsNavigatedToPreHealthChat,
  setLocalNotificationSetting,
  setPayerAlias,
  setSyncTimestamp,
  setUserData,
  updateUser,
} from '../../actions/user/user-actions';
import { UPDATE_LOCAL_PROFILE } from '../action-types';
import { createInitialUser, type UserState } from './user-state';

/** The app's copy of the member's record. */
export const userReducer = createReducer(createInitialUser, (on) => {
  on.addCase(registerUserSuccess, (user, { result }) => {
    const { install_id, deviceToken, name, _id, member_id } = result;
    Object.assign(user, { install_id, deviceToken, name, _id, member_id });
  })
    .addCase(setEmployee, (user) => {
      user.isEmployee = true;
    })
    .addCase(setSyncTimestamp, (user, { payload }) => {
      user.syncTimestamp = payload;
    })
    .addCase(updateUser, (user, { payload }) => merge(user, payload))
    .addCase(setLocalNotificationSetting, (user, { payload }) => {
      user.settings.notifications = { ...user.settings.notifications, [payload.key]: payload.value };
    })
    .addCase(UPDATE_LOCAL_PROFILE, (user, { payload }: { type: typeof UPDATE_LOCAL_PROFILE; payload: UserProfile }) => {
      Object.assign(user.profile, payload);
    })
    .addCase(updatePellorStatus, (user, { isPellorLoggedIn }) => {
      user.isPellorLoggedIn = isPellorLoggedIn;
    })
    .addCase(completeOnboarding, (user, { isPellor }) => {
      user.completedOnboarding = true;
      user.completedPellorOnboarding = isPellor;
    })
    .addCase(setReachedFirstIRR, (user) => {
      user.reachedFirstIRR = true;
    })
    .addCase(clear, createInitialUser)
    .addCase(resetForNewUser, keepDevice)
    .addCase(logout, keepDevice)
    .addCase(setUserData, (user, { payload }) => {
      if (payload.user) takeOver(user, payload.user);
    })
    .addCase(setIdentityData, (user, { payload }) => {
      Object.assign(user.identity_settings, pick(payload.user, IDENTITY_SETTINGS));
    })
    .addCase(setHuberoConfirmationToken, (user, { payload }) => {
      user.huberoConfirmationToken = payload;
    })
    .addCase(setIsNavigatedToPreHealthChat, (user, { payload }) => {
      user.isNavigatedToPreHealthChat = payload;
    })
    .addCase(setFlags, (user, { payload }) => {
      Object.assign(user.flags, payload);
    })
    .addCase(setPayerAlias, (user, { payload }) => {
      user.payerAlias = payload;
    })
    .addCase(setHasUCOnlyFlag, (user, { payload }) => {
      user.hasUCOnlyFlag = payload;
    });
});

const IDENTITY_SETTINGS = ['login_phone', 'login_email', 'login_password', 'unverified_login_email', 'ac_id'] as const;

const WELCOME_FLAGS = ['saw_ed_welcome', 'saw_uc_welcome', 'saw_pc_welcome'] as const;

function merge(user: UserState, { profile, settings, flags, funnel_data, ...fields }: SanitizedUpdate): void {
  Object.assign(user, fields);
  Object.assign(user.profile, profile);
  Object.assign(user.settings, settings, {
    notifications: { ...user.settings.notifications, ...settings?.notifications },
    config: { ...user.settings.config, ...settings?.config },
  });
  Object.assign(user.flags, pick(flags, WELCOME_FLAGS));
  Object.assign(user.funnel_data, funnel_data);
}

/** The place, the language and the units belong to the device more than to the member. */
function keepDevice({ profile, settings }: UserState): UserState {
  const initial = createInitialUser();
  return {
    ...initial,
    profile: { geo: profile.geo },
    settings: { ...initial.settings, locale: settings.locale, unit_system: settings.unit_system, pellorSync: false },
  };
}

/**
 * The server's record replaces what it has; notification settings that it doesn't send stay as the device has them. The
 * versions of the legal texts are no member's, and may have come before the record.
 */
function takeOver(user: UserState, server: Partial<User>): void {
  const { notifications, config } = user.settings;
  Object.assign(user, {
    settings: { notifications, ...(server.settings ?? createInitialUser().settings), config },
    profile: server.profile ?? {},
    name: server.name,
    _id: server._id,
    member_id: server.member_id,
    syncTimestamp: server.sync_timestamp,
    // A record that was already on its way doesn't take back a welcome that has just been shown.
    flags: { ...(user._id === server._id && user.flags), ...pick(server.flags, WELCOME_FLAGS) },
    funnel_data: server.funnel_data ?? {},
  });
}

function pick<Fields extends object, Key extends keyof Fields>(
  record: Fields | undefined,
  keys: readonly Key[],
): Partial<Pick<Fields, Key>> {
  const picked: Partial<Pick<Fields, Key>> = {};
  for (const key of keys) if (record && key in record) picked[key] = record[key];
  return picked;
}
