import { createSelector } from '@reduxjs/toolkit';
import { configuration } from '#/utils/src/configuration/configuration';
import { dateFromString } from '#/utils/src/dates/timestamp';
import { getRoundedYearOfBirth } from '#/utils/src/profile/get-rounded-year-of-birth';
import type { RootState } from '../root-reducer';
import { locale as localeOf } from './user-getters';

/** What analytics may know: neither names nor tokens nor the exact birth date nor the place. */
export const getPublicDetails = createSelector(
  (state: RootState) => state.user,
  ({ name, identity_settings, profile, member_id, deviceToken, huberoConfirmationToken, ...details }) => {
    const { name: profileName, dob, geo, ...publicProfile } = profile;
    return { ...details, ...publicProfile, country: geo?.country, dob: getRoundedYearOfBirth(dob) };
  },
);

export const dob = ({ user }: RootState) => user.profile.dob;

/** By calendar years alone. Not a number without a birth date. */
export const age = createSelector(dob, (birthDate) => {
  if (!birthDate) return Number.NaN;
  return new Date().getFullYear() - (dateFromString(birthDate)?.getFullYear() ?? Number.NaN);
});

export const id = ({ user }: RootState) => user._id;

export const username = ({ user }: RootState) => user.name;

export const unitSystem = ({ user }: RootState) => user.settings.unit_system;

export const optInSmsNotification = ({ user }: RootState) => user.settings.opt_in_sms_notification;

export const locale = (state: RootState) => localeOf(state.user);

export const chatSound = ({ user }: RootState) => user.settings.chat_sound ?? true;

export const emailNotConfirmed = ({ user }: RootState) => user.identity_settings.unverified_login_email;

export const emailConfirmed = ({ user }: RootState) => user.identity_settings.login_email;

export const passwordConfirmed = ({ user }: RootState) => user.identity_settings.login_password;

export const phoneConfirmed = ({ user }: RootState) => user.identity_settings.login_phone;

/** Whether somebody can log in again, which an address that nobody has confirmed yet is enough for. */
export function hasAccount({ user }: RootState): boolean {
  const { login_email, unverified_login_email, login_phone, ac_id, login_password } = user.identity_settings;
  return !!(login_email || unverified_login_email || login_phone || ac_id || login_password);
}

/**
 * The address that is the only way to log in again, as long as nobody has confirmed it: it may be mistyped. A password
 * changes nothing about that, because a forgotten one is replaced by an e-mail.
 */
export function getUnsureLogin({ user }: RootState): string | undefined {
  const { unverified_login_email: email, login_email, login_phone } = user.identity_settings;
  return login_email || login_phone ? undefined : email;
}

export function isEmployee({ user }: RootState): boolean {
  const domains = (configuration.get('ZELK_EMPLOYEE_DOMAINS') ?? '').split('|').filter((domain) => domain);
  return !!user.isEmployee || domains.some((domain) => user.identity_settings.login_email?.endsWith(`@${domain}`));
}

export const geoLocation = ({ user }: RootState) => user.profile.geo;

export const isIsraeliUser = (state: RootState) => geoLocation(state)?.country === 'IL' && locale(state) === 'he-IL';

export const isUserInUS = (state: RootState) => geoLocation(state)?.country === 'US';

export const isUserInID = (state: RootState) => geoLocation(state)?.country === 'ID';

export const isPellorReady = ({ user }: RootState) => user.completedPellorOnboarding;

export const hasReachedFirstIRR = ({ user }: RootState) => user.reachedFirstIRR;

export const isReady = ({ user }: RootState) => user.completedOnboarding;

export const getGender = ({ user }: RootState) => user.profile.gender;

export const familyModeActivated = ({ user }: RootState) => user.settings.family_mode_activated;

export const getMemberId = ({ user }: RootState) => user.member_id;

export const getHuberoConfirmationToken = ({ user }: RootState) => user.huberoConfirmationToken;

export const sawEdWelcome = ({ user }: RootState) => user.flags.saw_ed_welcome;

export const sawUCWelcome = ({ user }: RootState) => user.flags.saw_uc_welcome;

export const sawPCWelcome = ({ user }: RootState) => user.flags.saw_pc_welcome;

export const userFunnelData = ({ user }: RootState) => user.funnel_data;

export const userConfig = ({ user }: RootState) => user.settings.config;

export const getPayerAlias = ({ user }: RootState) => user.payerAlias;

export const getUCOnlyFlag = ({ user }: RootState) => user.hasUCOnlyFlag;
