import type { AccountCreatedService } from '#/services/src/contracts/login';
import type { Lifecycle } from '../routers/lifecycle';
import type { LiveSync } from '../routers/live-sync';

/** The root: switches between being logged in and logged out. */
export interface LoginService {
  /** No phase reads yet whether the member has an account, nor the options. */
  login(hasAccount: boolean, isFreshSession: boolean, options?: { searchOnMount?: boolean }): void;
  logout(): void;
}

/** Whatever phase the app is in: ends it when nobody has used the app for too long. */
export interface LoginLockService {
  handleIdle(): unknown;
}

interface LiveServices {
  'root.login_service': LoginService;
  'root.login_lock_service': LoginLockService;
  'logged_in.account_created': AccountCreatedService;
  'logged_in.live_sync': LiveSync;
}

const provided: Partial<LiveServices> = {};

/** Services that come and go with the app's phases. The last one provided under a key answers while its owner lives. */
export const liveServices = {
  put<Key extends keyof LiveServices>(key: Key, service: LiveServices[Key], owner?: Lifecycle): void {
    provided[key] = service;
    owner?.atEnd(() => {
      if (provided[key] === service) delete provided[key];
    });
  },

  get<Key extends keyof LiveServices>(key: Key): Partial<LiveServices>[Key] {
    return provided[key];
  },
};

export const provideLoginService = (service: LoginService, owner?: Lifecycle) =>
  liveServices.put('root.login_service', service, owner);

export const getLoginService = () => liveServices.get('root.login_service');

export const provideLoginLockService = (service: LoginLockService, owner?: Lifecycle) =>
  liveServices.put('root.login_lock_service', service, owner);

export const getLoginLockService = () => liveServices.get('root.login_lock_service');

export const provideAccountCreatedService = (service: AccountCreatedService, owner?: Lifecycle) =>
  liveServices.put('logged_in.account_created', service, owner);

export const getAccountCreatedService = () => liveServices.get('logged_in.account_created');

export const provideLiveSyncService = (service: LiveSync, owner?: Lifecycle) =>
  liveServices.put('logged_in.live_sync', service, owner);
