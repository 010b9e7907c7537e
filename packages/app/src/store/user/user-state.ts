import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { IdentityUser, User, UserProfile, UserSettings } from '#/wire/src/users';
import { getUnitSystemByLocale } from '../../utils/units/get-unit-system-by-locale';

export interface NotificationSettings {
  enabled?: boolean;
  sound?: boolean;
  /** Kept on the device alone. */
  location?: boolean;
}

/** Versions of the legal texts that are in force. */
export interface UserConfig {
  tos: { version?: string };
  nopp: { version?: string };
}

export interface StoredSettings extends Omit<UserSettings, 'notifications'> {
  notifications: NotificationSettings;
  /** Absent until the app has asked for it. */
  config?: UserConfig;
  cameraPermission?: unknown;
  coupon?: unknown;
  employer?: unknown;
  shareReminder?: unknown;
}

export type IdentitySettings = Pick<
  IdentityUser,
  'login_phone' | 'login_email' | 'login_password' | 'unverified_login_email' | 'ac_id'
>;

/** The app's copy of the member's record, with marks of its own. */
export interface UserState {
  _id?: string;
  name?: string | null;
  member_id?: string;
  install_id?: string;
  deviceToken?: string;
  /** Up to when the member's messages were fetched. */
  syncTimestamp?: number;
  isEmployee?: boolean;
  payerAlias?: string;
  /** How many people answered alike. */
  plm?: number;
  mode: string;
  settings: StoredSettings;
  profile: UserProfile;
  completedOnboarding: boolean;
  reachedFirstIRR: boolean;
  completedPellorOnboarding: boolean;
  isPellorLoggedIn: boolean;
  isNavigatedToPreHealthChat: boolean;
  identity_settings: IdentitySettings;
  pendingZelk4CSharingOrganization: unknown;
  lastSeenDashboardForCondition: Record<string, unknown>;
  huberoConfirmationToken: string | null;
  isOpenFromNotification: boolean;
  flags: User['flags'];
  funnel_data: Record<string, unknown>;
  hasUCOnlyFlag: boolean;
}

/** Built anew each time: the locale is the one that the content has at that moment. */
export function createInitialUser(): UserState {
  const { locale } = Container.getInstance(Ids.Content);
  return {
    mode: 'view',
    settings: {
      unit_system: getUnitSystemByLocale(locale),
      notifications: { sound: true, enabled: true },
      chat_sound: true,
      pellorSync: false,
      locale,
      family_mode_activated: false,
      config: { tos: {}, nopp: {} },
    },
    profile: {},
    completedOnboarding: false,
    reachedFirstIRR: false,
    completedPellorOnboarding: false,
    isPellorLoggedIn: false,
    isNavigatedToPreHealthChat: true,
    identity_settings: {},
    pendingZelk4CSharingOrganization: null,
    lastSeenDashboardForCondition: {},
    huberoConfirmationToken: null,
    isOpenFromNotification: false,
    flags: {},
    funnel_data: {},
    hasUCOnlyFlag: false,
  };
}
