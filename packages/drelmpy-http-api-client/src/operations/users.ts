import { get, patch, post, put } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import type {
  ClientConfig,
  DeviceRegistration,
  LiveChannelKeys,
  PatientRecord,
  PatientRecordChanges,
  PhotoUpload,
  RegisteredUser,
  TokenPair,
  User,
  UserChanges,
  UserFlag,
  UserRegistration,
} from '#/wire/src/users';
import { getAppFacts } from '../client';
import { encrypted } from '../encrypted';

/** The account holder, and how the app signs in, registers the phone and uploads photos. */
export const users = {
  refreshToken: (authorization: string) =>
    post<TokenPair>('/users/tokens/refresh', undefined, {
      headers: { authorization },
      skipAuthRefresh: true,
      authorizationRequired: false,
    }),

  registerUser: (user: Omit<UserRegistration, 'is_bot'>) =>
    post<RegisteredUser>(
      '/api/v2/users',
      { ...user, is_bot: getAppFacts()?.isBot || undefined },
      { authorizationRequired: false },
    ),

  getUser: (userId = 'authenticated') => get<User>(path`/api/v2/users/${encrypted(userId)}`),

  updateUser: (changes: UserChanges) => patch<User>('/api/v2/users/me', changes),

  setUserFlag: (flag: UserFlag, value: string | number | boolean, userId = 'me') =>
    patch<User>(path`/api/v2/users/${userId}`, { flags: { [flag]: value } }),

  mergeLeadUser: (changes: UserChanges, userId: string) =>
    patch<User>(path`/api/v2/users/${encrypted(userId)}/merge`, changes),

  completeLogin: (token: string) => post('/login', { token }),

  associateDrelmUserToIdentityUser: (token: string) =>
    post<TokenPair>('/api/v2/users/authenticated/associate_identity', { token }),

  getClientConfig: () => get<ClientConfig>('/api/v2/client_config'),

  sendUserLocation: (location: UserLocation, userId = 'authenticated') =>
    patch<void>(path`/api/v2/users/${userId}/location`, location),

  sendDeviceData: (device: Pick<DeviceRegistration, 'fcm_token' | 'token' | 'is_sandbox'>) =>
    post<void>('/api/v2/devices', {
      ...device,
      os: getAppFacts()?.os,
      timezone: new Date().getTimezoneOffset(),
      locale: getAppFacts()?.locale,
    }),

  getPubNubConfig: (userId = 'authenticated') => get<LiveChannelKeys>(path`/api/v2/users/${userId}/pubnub-key`),

  getUploadPhotoURL: (mime_type?: string, prefix?: string) =>
    post<PhotoUpload>('/photos/sign', { mime_type, prefix }, { timeout: 15_000 }),

  /** Without a member's id it is the account holder's record. */
  getPatientsAuthorized: (memberId?: string) =>
    get<PatientRecord>(path`/api/v2/zelk4c/patients/${memberId || 'authorized'}`),

  putPatientsAuthorized: (changes: PatientRecordChanges, memberId?: string) =>
    put<void>(path`/api/v2/zelk4c/patients/${memberId || 'authorized'}`, changes),

  getDisclaimers: () => get('/api/v2/users/authenticated/disclaimers'),

  submitDisclaimer: (disclaimer: Record<string, unknown>) =>
    post('/api/v2/users/authenticated/disclaimers/signed', [disclaimer]),
};

interface UserLocation {
  latitude: number;
  longitude: number;
  /** Whole milliseconds. */
  timestamp: number;
}
