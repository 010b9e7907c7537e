/** Names under which the user record keeps what the member has seen or switched on. */
export const UserFlag = {
  SAW_ED_WELCOME: 'saw_ed_welcome',
  SAW_UC_WELCOME: 'saw_uc_welcome',
  SAW_PC_WELCOME: 'saw_pc_welcome',
  SAW_TOS_VERSION: 'saw_tos_version',
  SAW_NOPP_VERSION: 'saw_nopp_version',
  SEEN_TREATMENT_PLAN_TOOLTIP: 'seen_treatment_plan_tooltip',
  ENABLE_PEDS_ALPHA: 'enable_peds_alpha',
} as const;
export type UserFlag = (typeof UserFlag)[keyof typeof UserFlag];

export const AgeGroup = {
  Child: 'child',
  Teen: 'teen',
  Adult: 'adult',
} as const;
export type AgeGroup = (typeof AgeGroup)[keyof typeof AgeGroup];

/** What the account holder is to a child on the account. */
export const GuardianType = {
  PARENT: 'parent',
  LEGAL_GUARDIAN: 'legal_guardian',
} as const;
export type GuardianType = (typeof GuardianType)[keyof typeof GuardianType];

/** Who signs an agreement for a child. */
export const SigneeType = {
  GUARDIAN: 'guardian',
  CHILD: 'child',
} as const;
export type SigneeType = (typeof SigneeType)[keyof typeof SigneeType];

export type Gender = 'male' | 'female';

/** "english" is what the stored preference calls the imperial system. */
export type UnitSystem = 'english' | 'metric';

export interface Geo {
  /** Two letters; "ZZ" when the region lookup doesn't know. */
  country: string;
  region?: string;
  city?: string;
  lat?: number;
  lon?: number;
  /** Set by the app: the place was looked up by the phone's address on the internet. */
  geoSource?: 'ip';
}

export interface UserProfile {
  /** Some records repeat the user's name here. */
  name?: string;
  /** "1987-03-04'T'00:00:00.000000", apostrophes included. Absent on an account that was never finished. */
  dob?: string;
  gender?: Gender;
  geo?: Geo;
}

export interface UserSettings {
  locale?: string;
  unit_system?: UnitSystem;
  chat_sound?: boolean;
  opt_in_sms_notification?: boolean;
  pellorSync?: boolean;
  family_mode_activated?: boolean;
  notifications?: { enabled?: boolean; sound?: boolean };
}

export interface User {
  _id: string;
  member_id: string;
  name: string | null;
  profile: UserProfile;
  settings: UserSettings;
  /** By `UserFlag`; a version is a text, the others count as seen when they hold anything true. */
  flags: Record<string, string | number | boolean | undefined>;
  funnel_data?: Record<string, unknown>;
  /** Up to when this user's messages were fetched. */
  sync_timestamp?: number;
}

/** What an update of the user carries: the four records are merged field by field, anything else is replaced. */
export interface UserChanges {
  name?: string;
  profile?: UserProfile;
  settings?: UserSettings;
  flags?: User['flags'];
  funnel_data?: Record<string, unknown>;
}

/** Sent without any token; the reply starts a user without a login. */
export interface UserRegistration {
  name: string | null;
  profile: { geo?: Geo };
  settings: Pick<UserSettings, 'locale' | 'unit_system'>;
  attribution: Record<string, unknown>;
  is_bot?: true;
}

export interface RegisteredUser {
  _id: string;
  name: string | null;
  install_id: string;
  deviceToken: string;
  member_id: string;
  access_token: string;
  refresh_token: string;
}

export interface TokenPair {
  access_token: string;
  refresh_token: string;
}

/** Answer to a code or password that was accepted. */
export interface LoginResult extends TokenPair {
  identity_tokens: TokenPair;
}

/** The accounts service spells its tokens its own way. */
export interface RefreshedTokens {
  accessToken: string;
  refreshToken: string;
}

/** What the app reads from the main access token. */
export interface AccessTokenClaims {
  /** User id at the accounts service. */
  identity: string;
  user_claims: { client_id: string };
  exp?: number;
}

/** How the user can log in. */
export interface IdentityUser {
  login_email?: string;
  unverified_login_email?: string;
  login_phone?: string;
  unverified_login_phone?: string;
  /** Whether there is a password, never the password. */
  login_password?: boolean;
  ac_id?: string;
  identityData?: Record<string, unknown>;
}

/** Body of a refused login or code. The status is never 401, which would start a token refresh. */
export interface LoginFailure {
  error: string;
  reason?: string;
  /** To wait before the next try. */
  seconds?: number;
}

export type LoginCodeChannel = 'sms' | 'call';

export interface AccountLogins {
  loginPhone?: string;
  loginEmail?: string;
  isEmailVerified: boolean;
  hasPassword: boolean;
}

export interface AccountProfile {
  email?: string;
  /** Absent from a service that gives no address before it is confirmed. */
  isEmailVerified?: boolean;
  phoneNumber?: string;
  languageCode?: string;
}

export interface Member {
  id: string;
  name: string;
  first_name?: string;
  display_name?: string;
  description?: string;
  /** An SVG picture. */
  avatar_url?: string;
  is_main_member: boolean;
  age: number;
  age_group: AgeGroup;
  /** "YYYY-MM-DD" */
  dob?: string;
  gender?: Gender;
  guardian_type?: GuardianType;
}

export interface NewMember {
  /** "YYYY-MM-DD" */
  dob: string;
  gender: Gender;
  first_name: string;
  last_name: string;
  guardian_type?: GuardianType;
  partner_name?: string;
}

/**
 * Who the member is on paper, as the identity check stores it. The texts are encrypted field by field with the id in
 * `user_id`.
 */
export interface PatientRecord {
  user_id: string;
  dob?: string;
  patient_firstname?: string;
  patient_lastname?: string;
  patient_phone?: string;
  patient_email?: string;
  patient_PersonMailingStreet?: string;
  patient_PersonMailingStateCode?: string;
  patient_PersonMailingPostalCode?: string;
  patient_PersonMailingCity?: string;
  has_photo_id?: boolean;
  has_selfie?: boolean;
  /** "name,address,zip,city,state" */
  preferred_pharmacy?: string;
}

/** The same record when it is written; its keys differ from the ones that are read. */
export interface PatientRecordChanges {
  /** "identity" stands for the login's own address or number. */
  patient_email?: string;
  patient_phone?: string;
  patient_firstname?: string;
  patient_lastname?: string;
  guardian_firstname?: string;
  guardian_lastname?: string;
  dob?: string | null;
  address1?: string;
  address2?: string;
  city?: string;
  state?: string;
  zip?: string;
  id_validated_by_ocr?: boolean | null;
  /** An encrypted id, or the record of the photo that was uploaded; like the next. */
  photo_id?: string | Record<string, unknown>;
  selfie_photo?: string | Record<string, unknown>;
}

/** A patient of the accounts service; `patientId` is the member's id. */
export interface AccountPatient {
  patientId: string;
  newEpicPatient?: boolean;
  employmentStatus?: string;
}

export interface PatientIdentifier {
  system: string;
  value: string;
  period?: { start?: string; end?: string };
}

export interface PostalAddress {
  line1: string;
  line2?: string;
  city: string;
  /** Two letters, "TX". */
  state: string;
  postal_code: string;
  country: string;
}

export interface Address {
  id: string;
  address: PostalAddress;
  is_default: boolean;
  /** Milliseconds since 1970. */
  created_date: number;
}

export interface ClientConfig {
  tos: { version: string };
  nopp: { version: string };
}

export interface RequiredAgreements {
  agreements: string[];
  agreement_links: Record<string, { link: string }>;
}

export interface DeviceRegistration {
  fcm_token?: string;
  token?: string;
  os: string;
  is_sandbox: boolean;
  /** Whole minutes, UTC minus local: 300 for UTC-5. */
  timezone: number;
  locale: string;
}

export interface PhotoUpload {
  upload_url: string;
  download_url: string;
  id: string;
}

export interface LiveChannelKeys {
  auth_key: string;
  subscribe_key: string;
}
