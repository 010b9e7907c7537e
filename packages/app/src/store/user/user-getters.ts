import type { NotificationSettings, UserState } from './user-state';

// They take the user's record itself; the selectors of the same names take the whole state.

const DEFAULT_LOCALE = 'en-US';

export const getUsername = (user: UserState) => user.name;

export const getIdentifier = (user: UserState) => user._id;

export const getId = (user?: UserState) => user?._id ?? null;

export const getGender = (user: UserState) => user.profile.gender;

export const getDob = (user: UserState) => user.profile.dob;

export const getSyncTimestamp = (user: UserState) => user.syncTimestamp;

export const isReady = (user: UserState) => !!user.completedOnboarding;

export const isPellorLoggedIn = (user: UserState) => !!user.isPellorLoggedIn;

export const notificationSetting = (user: UserState, key: keyof NotificationSettings) =>
  user.settings.notifications?.[key];

export const locale = (user?: Partial<UserState>) => user?.settings?.locale ?? DEFAULT_LOCALE;

export const getIsNavigatedToPreHealthChat = (user: UserState) => user.isNavigatedToPreHealthChat;
