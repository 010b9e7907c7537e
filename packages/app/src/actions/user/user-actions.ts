/*
 * Builds the actions around the user record, in three kinds: changes to the store alone, changes
 * that also go to the main backend, and requests that a worker picks up. Both kinds of partial
 * update pass through `sanitize`, which cleans the profile before a reducer sees it. `updateUser`
 * ends there with a single action, while `updateCurrentUser` hands the cleaned update to
 * `callApiNew` together with the types for start, success and failure. So the choice between
 * `updateLocale` and `setLocale` decides whether the backend hears of the change.
 */
import { random } from '#/platform/src/random';
import type { Geo, IdentityUser, LoginResult, UnitSystem, User, UserProfile } from '#/wire/src/users';
import {
  CONFIRM_LOGIN_SUCCESS,
  FETCH_USER_DATA,
  FETCH_USER_DATA_SUCCESS,
  RESET_FOR_NEW_USER,
  SET_EMPLOYEE,
  SET_FLAGS,
  SET_HAS_UC_ONLY_FLAG,
  SET_HUBERO_CONFIRMATION_TOKEN,
  SET_IDENTITY_USER_DATA,
  SET_IS_NAVIGATED_TO_PRE_HEALTH_CHAT,
  SET_LOCAL_NOTIFICATION_SETTING,
  SET_PAYER_ALIAS,
  SET_SYNC_TIMESTAMP,
  SET_USER_DATA,
  UPDATE_USER,
  UPDATE_USER_FAILURE,
  UPDATE_USER_SUCCESS,
} from '../../store/action-types';
import { defineAction } from '../../store/define-action';
import type { NotificationSettings, StoredSettings, UserConfig, UserState } from '../../store/user/user-state';
import { callApiNew } from '../api';
import { type ProfileUpdate, sanitizeProfile } from './sanitize-profile';

/**
 * Makes the stored settings optional one by one; `config` may itself be partial, so one entry can
 * change without the others being named.
 */
export interface SettingsUpdate extends Partial<Omit<StoredSettings, 'notifications' | 'config'>> {
  notifications?: NotificationSettings;
  config?: Partial<UserConfig>;
}

/** The records are merged field by field, anything else is replaced. */
export interface UserUpdate
  extends Partial<Omit<UserState, 'profile' | 'settings' | 'identity_settings' | 'flags' | 'funnel_data'>> {
  profile?: ProfileUpdate;
  settings?: SettingsUpdate;
  flags?: User['flags'];
  funnel_data?: Record<string, unknown>;
}

/** What reducers get and the backend is sent. */
export interface SanitizedUpdate extends Omit<UserUpdate, 'profile'> {
  profile?: UserProfile;
}

// In the store alone

export const updateUser = defineAction(UPDATE_USER, (update: UserUpdate) => ({ payload: sanitize(update) }));

export const updatePLM = (plm: number) => updateUser({ plm });

export const updateLocale = (locale: string) => updateUser({ settings: { locale } });

export const setFamilyModeActivated = (family_mode_activated: boolean) =>
  updateUser({ settings: { family_mode_activated } });

export const setUserConfig = (config: Partial<UserConfig>) => updateUser({ settings: { config } });

/**
 * The profile holds nothing but `geo`, so `sanitizeProfile` adds no birth date and the stored one
 * stays.
 */
export const updateGeo = (geo: Geo) => updateUser({ profile: { geo } });

export const setLocalNotificationSetting = defineAction(
  SET_LOCAL_NOTIFICATION_SETTING,
  (value: boolean, key: keyof NotificationSettings) => ({ payload: { value, key } }),
);

export const setSyncTimestamp = defineAction(SET_SYNC_TIMESTAMP, (timestamp: number) => ({ payload: timestamp }));

export const setEmployee = defineAction(SET_EMPLOYEE, (isEmployee: boolean) => ({ payload: { isEmployee } }));

export const setIdentityData = defineAction(SET_IDENTITY_USER_DATA, (user: IdentityUser) => ({ payload: { user } }));

/**
 * `undefined` is accepted and still gives a payload, `{ user: undefined }`, so whoever handles the
 * action has to cope with a missing user.
 */
export const setUserData = defineAction(SET_USER_DATA, (user: Partial<User> | undefined) => ({ payload: { user } }));

/** Somebody else logs in: only the place, the language and the units of the device stay. */
export const resetForNewUser = defineAction(RESET_FOR_NEW_USER, () => ({}));

export const setHuberoConfirmationToken = defineAction(SET_HUBERO_CONFIRMATION_TOKEN, (token: string) => ({
  payload: token,
}));

export const setIsNavigatedToPreHealthChat = defineAction(
  SET_IS_NAVIGATED_TO_PRE_HEALTH_CHAT,
  (isNavigated: boolean) => ({ payload: isNavigated }),
);

export const setFlags = defineAction(SET_FLAGS, (flags: User['flags']) => ({ payload: flags }));

/**
 * Without an alias the action has no `payload` key at all, where `{ payload: undefined }` would
 * still have one. An empty text does count as an alias and is passed on.
 */
export const setPayerAlias = defineAction(SET_PAYER_ALIAS, (alias?: string) =>
  alias === undefined ? {} : { payload: alias },
);

export const setHasUCOnlyFlag = defineAction(SET_HAS_UC_ONLY_FLAG, (hasFlag: boolean) => ({ payload: hasFlag }));

export const fetchUserSucccess = defineAction(FETCH_USER_DATA_SUCCESS, () => ({}));

// In the store at once, and at the main backend

/** A failed save leaves the change in the store. The `requestId` comes back with the event that tells the outcome. */
export function updateCurrentUser(update: UserUpdate, requestId = random.uuid()) {
  // Cleaned once and used twice: the reducers and the backend get the same object, so they can not
  // differ in the birth date. A `dob` of `1987-03-04`, for example, goes to both as
  // `1987-03-04'T'00:00:00.000000`.
  const changes = sanitize(update);
  return callApiNew({
    states: [UPDATE_USER, UPDATE_USER_SUCCESS, UPDATE_USER_FAILURE],
    fnName: 'updateUser',
    payload: changes,
    args: changes,
    requestId,
  });
}

/**
 * Wraps one value in a settings update: `setSetting(false, 'chat_sound')` becomes `{ settings: {
 * chat_sound: false } }`. `Key` ties the type of the value to the name that is given.
 */
export const setSetting = <Key extends keyof SettingsUpdate>(value: SettingsUpdate[Key], key: Key) =>
  updateCurrentUser({ settings: { [key]: value } });

/**
 * Nests twice: `setNotificationSetting(true, 'sound')` sends `{ settings: { notifications: {
 * sound: true } } }` and does not mention the other notification entries.
 */
export const setNotificationSetting = (value: boolean, key: keyof NotificationSettings) =>
  setSetting({ [key]: value }, 'notifications');

export const setUnitSystem = (unit_system: UnitSystem) => updateCurrentUser({ settings: { unit_system } });

export const setLocale = (locale: string) => updateCurrentUser({ settings: { locale } });

export const setSound = (sound: boolean) => updateCurrentUser({ settings: { notifications: { sound } } });

export const setChatSound = (chat_sound: boolean) => updateCurrentUser({ settings: { chat_sound } });

export const setOptInSmsNotification = (opt_in_sms_notification: boolean) =>
  updateCurrentUser({ settings: { opt_in_sms_notification } });

export const setPellorSync = (pellorSync: boolean) => updateCurrentUser({ settings: { pellorSync } });

export const setUserFunnelData = (funnel_data: Record<string, unknown> | undefined) =>
  updateCurrentUser({ funnel_data });

// Requests to a worker

/** Loads the user, how they log in, and the chats. */
export const fetchUser = defineAction(FETCH_USER_DATA, () => ({}));

/** Starts the end of a login. */
export const confirmLoginSuccess = defineAction(CONFIRM_LOGIN_SUCCESS, (result: LoginResult) => ({ result }));

function sanitize({ profile, ...update }: UserUpdate): SanitizedUpdate {
  // Without a profile the result has no `profile` key, even when the caller passed one that is
  // undefined.
  return profile ? { ...update, profile: sanitizeProfile(profile) } : update;
}
