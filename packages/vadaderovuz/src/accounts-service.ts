/*
 * Describes the HTTP operations for accounts, patients and legal agreements, and exports them as
 * one object. `createService` gets the descriptions together with `client.getApi`, which is handed
 * over uncalled. The exported object spreads these operations first and then puts its own methods
 * over two of them, so for those two names a caller gets the version that logs a failure and
 * answers with a fallback. The other operations taken over by the spread have no such handler
 * here, so their callers deal with failures themselves.
 */
import type { AxiosResponse } from 'axios';
import { createService } from '#/http-client/src/create-service';
import { defineClient } from '#/http-client/src/define-client';
import { get, patch, post, remove } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { describeError } from '#/utils/src/logging/describe-error';
import type {
  AccountUser,
  IdentityVerification,
  LinkExternalPayload,
  NewPatient,
  PatientChanges,
} from '#/wire/src/accounts';
import type {
  AccountPatient,
  AccountProfile,
  IdentityUser,
  PatientIdentifier,
  RefreshedTokens,
  RequiredAgreements,
  SigneeType,
} from '#/wire/src/users';
import { markAsNative } from './mark-as-native';

const log = createLogger('vadaderovuz/src/accounts-service');
const client = defineClient('accounts service client', markAsNative);

export const initAccountServiceClient = client.init;

const operations = createService(
  {
    /** The answer has each token under both names that callers know. */
    refreshTokens: (refreshToken: string) =>
      get('/account/refresh', {
        params: { userId: Container.getInstance(Ids.UserProvider).userId },
        headers: { authorization: refreshToken },
        skipAuthRefresh: true,
        authorizationRequired: false,
        // The spread comes first, so the snake_case names are set from the camelCase ones even if
        // the answer already carries them.
        read: ({ data }: AxiosResponse<RefreshedTokens>) => ({
          ...data,
          access_token: data.accessToken,
          refresh_token: data.refreshToken,
        }),
      }),

    fetchUser: (userId: string) => get<AccountUser>(path`/user/${userId}`),

    getUserProfile: (userId: string) => get<AccountProfile>(path`/user/${userId}/profile`),

    // Writes to the path that getUserProfile reads, and sends the language alone.
    updateUserLanguage: (userId: string, languageCode: string) =>
      patch<void>(path`/user/${userId}/profile`, { languageCode }),

    postUserOnboarding: (userId: string, completed: boolean) =>
      post<void>(path`/user/${userId}/onboarding`, { completed }),

    linkExternal: (userId: string, payload: LinkExternalPayload) =>
      post<void>(path`/user/${userId}/link-external`, payload),

    /** The hospital's ids of the patient, read afresh. */
    getUpdatedSFPatientIdentifiers: (userId: string) =>
      get<PatientIdentifier[]>(path`/user/${userId}/latest-identifiers`),

    deleteAccount: (userId: string) => remove<void>(path`/account/${userId}`),

    // This inner version has no handler for failures; the method of the same name on the exported
    // object adds one.
    triggerDependentSync: (userId: string) => post(path`/account/${userId}/dependent-sync`),

    getPatients: (userId: string) => get<AccountPatient[]>(path`/account/${userId}/patients`),

    /** The account holder. */
    getPrimaryPatient: (userId: string) => get<AccountPatient>(path`/account/${userId}/patient`),

    // The path takes the account's user id here, while updatePatient puts the patient's own id in
    // the same place.
    createNewPatient: (userId: string, patient: NewPatient) => post<AccountPatient>(path`/patient/${userId}`, patient),

    updatePatient: (patientId: string, changes: PatientChanges) => patch<void>(path`/patient/${patientId}`, changes),

    /** Null before the check has a result, nothing where there was none. */
    getVerification: (chatId?: string, sandbox?: boolean) =>
      get('/verification/persona/', {
        params: { chatId, sandbox },
        // A 404 has to pass as a success, or the request would reject before `read` could turn it
        // into undefined. A 500 still rejects.
        validateStatus: (status) => status < 300 || status === 404,
        // The status decides first, then the body: a 404 gives undefined, a 200 with an empty
        // string gives null, and a 200 with a record gives that record.
        read: ({ data, status }: AxiosResponse<IdentityVerification | ''>) =>
          status === 404 ? undefined : data || null,
      }),

    getRequiredLegalAgreements: (userId: string) => get<RequiredAgreements>(path`/legalAgreement/${userId}/required`),

    // Asks the same path as getRequiredLegalAgreements; only the query differs.
    getRequiredLegalAgreementsRenewal: (userId: string) =>
      get<RequiredAgreements>(path`/legalAgreement/${userId}/required`, { params: { renewalsOnly: true } }),

    getRequiredLegalAgreementsPeds: (userId: string, patientId: string, signee: SigneeType, age: number) =>
      get<RequiredAgreements>(path`/legalAgreement/${userId}/required`, { params: { patientId, signee, age } }),

    // Wraps the single agreement in a list, since the path takes the same body as in
    // submitLegalAgreements.
    updateLegalAgreement: (userId: string, agreement: string) =>
      patch<void>(path`/legalAgreement/${userId}`, { agreements: [agreement] }),

    submitLegalAgreements: (agreements: string[], userId: string) =>
      patch<void>(path`/legalAgreement/${userId}`, { agreements }),

    // The patient and the signee travel in the query and not in the body, as they do in
    // getRequiredLegalAgreementsPeds.
    submitLegalAgreementsPeds: (agreements: string[], userId: string, patientId: string, signee: SigneeType) =>
      patch<void>(path`/legalAgreement/${userId}`, { agreements }, { params: { patientId, signee } }),
  },
  client.getApi,
);

/** Users, their patients and what they agreed to. */
export const accountsService = {
  ...operations,

  /** An empty list when they can't be read. */
  getUpdatedSFPatientIdentifiers: (userId: string) =>
    operations.getUpdatedSFPatientIdentifiers(userId).catch(logAndGive<PatientIdentifier[]>([])),

  /** Resolves with nothing when it fails: the service tries again by itself. */
  triggerDependentSync: (userId: string) =>
    operations.triggerDependentSync(userId).catch(logAndGive<unknown>(undefined)),

  /** The profile as a login; an empty one when it can't be read. */
  async getUserProfileAsIdentity(id?: string): Promise<IdentityUser> {
    // Finding the id lies inside the try as well, so a missing id ends in the same empty login as
    // a failed request.
    try {
      // With `||` an empty id also falls back to the current user, which `??` would not do.
      const userId = id || Container.getInstance(Ids.UserProvider).userId;
      if (!userId) throw new Error('cant fetch user profile without drelmpyid');
      // A profile without `isEmailVerified` counts as verified. When it is false, `login_email`
      // becomes empty and the address is found under `unverified_login_email` only.
      const { email, isEmailVerified = true, phoneNumber } = await operations.getUserProfile(userId);
      return {
        login_email: isEmailVerified ? email : '',
        unverified_login_email: email,
        login_phone: phoneNumber,
        login_password: true,
      };
    } catch (error) {
      const errorData = describeError(error);
      Container.getInstance(Ids.PerformanceAnalytics).captureException(
        new Error(`Accounts Service Error: ${errorData.message}`),
        { contexts: { errorData } },
      );
      // `login_password` is false here and true for a profile that was read, so the two outcomes
      // differ even where the profile has no email or phone.
      return { login_email: '', login_phone: '', login_password: false };
    }
  },
};

/**
 * Builds a handler for `catch`: it logs the error and returns the fallback, so the promise
 * resolves. Each call of a wrapper above builds its own handler, and with it a new empty list, so
 * callers don't share one array.
 */
function logAndGive<Fallback>(fallback: Fallback) {
  return (error: unknown) => {
    log.warn('The accounts service failed', error);
    return fallback;
  };
}
