import type { AxiosResponse } from 'axios';
import { createService } from '#/http-client/src/create-service';
import { defineClient } from '#/http-client/src/define-client';
import { get, post, remove } from '#/http-client/src/operation';
import type { PartnerType } from '#/wire/src/editions';
import type { AccountLogins, IdentityUser, TokenPair } from '#/wire/src/users';
import { accountsService } from './accounts-service';
import { markAsNative } from './mark-as-native';
import { shouldUseAccountsInsteadOfIdentity } from './should-use-accounts-instead-of-identity';

const client = defineClient('vadaderovuz client', markAsNative);

export const { init } = client;

const operations = createService(
  {
    loginPhone: (phoneNumber: string) =>
      post('/api/v2/account/session/login/send/phone', { phoneNumber }, { read: asDataAndStatus<CodeSent> }),

    confirmLoginPhone: (code: string, flowId: string) =>
      post('/api/v2/account/session/login/confirm/phone', { code, flowId }, { read: asDataAndStatus<TokenPair> }),

    loginEmail: (email: string) =>
      post('/api/v2/account/session/login/send/email', { email }, { read: asDataAndStatus<CodeSent> }),

    addPhoneToUser: (phone: string) =>
      post('/api/v2/accounts/authenticated/associate/phone', { phone }, { read: asDataAndStatus<CodeSent> }),

    updateLoginPhoneForUser: (phoneNumber: string) =>
      post('/api/v2/accounts/authenticated/associate/phone/update', { phoneNumber }),

    confirmPhone: (code: string, phoneNumber: string) =>
      post(
        '/api/v2/accounts/authenticated/associate/phone/confirm',
        { code, phoneNumber },
        { read: asDataAndStatus<unknown> },
      ),

    addEmailToUser: (email: string) => post<CodeSent>('/api/v2/accounts/authenticated/associate/email', { email }),

    updateLoginEmailForUser: (email: string) =>
      post('/api/v2/accounts/authenticated/associate/email/update', { email }, { read: asIdentityUser }),

    getUser: () => get('/api/v2/accounts/authenticated/user', { read: asIdentityUser }),

    getUserParnter: () => get<{ partnerName?: PartnerType }>('/api/accounts/authenticated/user/partner'),

    /** The id is the main backend's unless the flag is false. */
    deleteUser: (id: string, useDrelmpyId = true) =>
      remove('/api/v2/account', undefined, { params: { id, useDrelmpyId }, read: asDataAndStatus<unknown> }),

    revokeToken: (token: string) => post('/api/v2/account/token/revoke', { token }, { read: asDataAndStatus<unknown> }),

    resendVerificationEmail: () =>
      post('/api/v2/accounts/authenticated/verification/resend/login_email', undefined, {
        read: ({ status }) => ({ status }),
      }),

    confirmEmail: (code: string, flowId: string) =>
      post('/api/v2/account/verification/verify/email', { code, flowId }, { read: asDataAndStatus<unknown> }),
  },
  client.getApi,
);

/** Names what a code was ordered for. */
interface CodeSent {
  flowId: string;
}

/** The signed-in user's phone and e-mail address at the account service. */
export const accountClient = {
  ...operations,

  async getUser(): Promise<IdentityUser> {
    if (!shouldUseAccountsInsteadOfIdentity()) return operations.getUser();
    const user = await accountsService.getUserProfileAsIdentity();
    // A registration that reads the address here does not wait for its confirmation.
    const email = user.login_email || user.unverified_login_email;
    return { ...user, login_email: email, unverified_login_email: email };
  },
};

function asDataAndStatus<Body>({ data, status }: AxiosResponse<Body>) {
  return { data, status };
}

function asIdentityUser({ data }: AxiosResponse<AccountLogins>): IdentityUser {
  return {
    login_phone: data.loginPhone,
    login_email: data.isEmailVerified ? data.loginEmail : '',
    login_password: data.hasPassword,
    unverified_login_email: data.loginEmail,
  };
}
