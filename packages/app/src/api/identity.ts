import { createService } from '#/http-client/src/create-service';
import { get, post, remove } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import { Container } from '#/services/src/container';
import type { LoginField } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { IdentityUser, LoginCodeChannel, LoginResult } from '#/wire/src/users';
import { getAccountPages } from '../services/login/account-pages';
import { drelmContentful } from '../utils/contentful/content-store';
import { tokens } from '../utils/encryption-manager/tokens';
import { exchangeRefreshToken, identityClient, identityTokenProvider, postWithToken } from './identity-client';

const log = createLogger('app/src/api/identity');

/** The password pages belong to this client whatever the build's own is called. */
const PASSWORD_CLIENT = 'drelm_app';

const settings = () => Container.getInstance(Ids.Vezodadev);

/** In which language the service writes to the member. */
const language = () => ({ locale: drelmContentful.locale, gender: drelmContentful.gender });

const operations = createService(
  {
    getUser: (id = 'authenticated') => get<IdentityUser>(path`/users/${id}`),

    /** Of an account that is not the one held here. */
    getUserOfToken: (token: string) =>
      get<IdentityUser>('/users/authenticated', { headers: { Authorization: token }, authorizationRequired: false }),

    deleteUser: (id = 'authenticated') => remove<void>(path`/users/${id}`),

    registerIdentityUser: () => post<{ token: string }>('/users', { client: { client_id: settings().clientId } }),

    triggerPhoneLogin: (login_phone: string, channel: LoginCodeChannel = 'sms') =>
      post('/login_phone', { login_phone, ...language(), channel, client_id: settings().clientId }),

    triggerEmailLogin: (login_email: string) =>
      post('/login_email', {
        login_email,
        ...language(),
        client_id: settings().clientId,
        is_universal_link: settings().isFeaturesUniversalLinksAuth,
      }),

    confirmLogin: (value: string, field: LoginField, code: string) =>
      post<LoginResult>('/login', { [field]: value, code, client_id: settings().clientId }),

    /** Null gives the number free again. */
    triggerPhoneAssociation: (
      login_phone: string | null,
      channel: LoginCodeChannel = 'sms',
      dial_code?: string,
      id = 'authenticated',
    ) => post(path`/users/${id}/login_phone`, { login_phone, ...language(), channel, dial_code }),

    confirmPhoneAssociation: (code: string, login_phone: string, dial_code?: string, id = 'authenticated') =>
      post<{ result: IdentityUser }>(path`/users/${id}/login_phone_confirm`, { code, login_phone, dial_code }),

    triggerEmailAssociation: (login_email: string, id = 'authenticated') =>
      post(path`/users/${id}/login_email`, {
        login_email,
        ...language(),
        is_universal_link: settings().isFeaturesUniversalLinksAuth,
        braze_id: Container.getInstance(Ids.UserProvider).userId,
        // Its link then leads into the partner's app.
        partner: getAccountPages().links === 'end-login' ? settings().getPartnerType() : undefined,
      }),

    confirmEmailAssociation: (code: string, login_email: string, id = 'authenticated') =>
      post<{ result: IdentityUser }>(path`/users/${id}/login_email_confirm`, {
        code,
        login_email,
        braze_id: Container.getInstance(Ids.UserProvider).userId,
      }),

    triggerZelk4CPhoneAssociation: (zelkfc_phone: string, id = 'authenticated') =>
      post(path`/users/${id}/zelkfc_phone`, { zelkfc_phone, ...language(), allowOverride: true }),

    confirmZelk4CPhoneAssociation: (code: string, login_phone: string, id = 'authenticated') =>
      post<{ result: IdentityUser }>(path`/users/${id}/zelkfc_phone_confirm`, { code, login_phone }),

    triggerEmailPasswordLogin: (login_email: string, login_password: string) =>
      post<LoginResult>('/login_password', { login_email, login_password, client_id: PASSWORD_CLIENT }),

    triggerResetPassword: (email: string) => post('/reset_password_request', { email, client_id: PASSWORD_CLIENT }),

    /** `gen_token` is all that the partner's login page handed over. */
    pellorLogin: (gen_token: Record<string, unknown>) =>
      post<LoginResult>('/pellor_login', { client_id: settings().clientId, gen_token }),

    pellorAssociate: (gen_token: Record<string, unknown>) => post<void>('/pellor_associate', { gen_token }),
  },
  () => identityClient,
);

/** How the member logs in: phone, e-mail address, password. */
export const identity = {
  ...operations,

  /** A new pair, which nobody has stored yet. */
  refreshToken: () => exchangeRefreshToken(tokens.getIdentityTokens().refreshToken ?? ''),

  /** Renews and stores the pair; a failure leaves it as it was. */
  async updateIdentityToken(): Promise<void> {
    const outcome = await identityTokenProvider.refresh();
    if (typeof outcome !== 'string') log.error('updateIdentityToken error', outcome);
  },

  /** Revokes the pair that is held at the call, although the logout clears it right after. */
  async revokeTokens(): Promise<void> {
    const { accessToken, refreshToken } = tokens.getIdentityTokens();
    await Promise.all([
      accessToken && postWithToken('/users/tokens/access_revoke', accessToken),
      refreshToken && postWithToken('/users/tokens/refresh_revoke', refreshToken),
    ]);
  },
};
