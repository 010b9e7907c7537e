import { makeObservable, observable, observableRef, runInAction } from 'mobx';
import { NewestRun } from '#/utils/src/async/newest-run';
import { inThisSession } from '#/utils/src/async/session-scope';
import { Emitter, EVENT_IDENTITY_DATA_UPDATE } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import { reportAccountCreated } from '#/utils/src/signup/report-account-created';
import { shouldUseAccountsInsteadOfIdentity } from '#/vadaderovuz/src/should-use-accounts-instead-of-identity';
import type { IdentityUser } from '#/wire/src/users';
import { setIdentityData } from '../actions/user/user-actions';
import { getAccountCreatedService } from '../services/live-services';
import { dispatch, getState } from '../store/store-holder';
import { hasAccount } from '../store/user/user-selectors';
import { getIdentityData } from '../support/get-identity-data';

const log = createLogger('app/src/account/account-model');

type IdentityData = Pick<
  IdentityUser,
  'login_email' | 'unverified_login_email' | 'login_phone' | 'unverified_login_phone'
>;

/** How the user logs in, as the account screen shows it. */
export class AccountModel {
  /** Absent until a load has succeeded. */
  identityData: IdentityData | undefined = undefined;
  hasFailed = false;
  /** What the accounts service keeps can't be changed in the app. */
  readonly disableFields = shouldUseAccountsInsteadOfIdentity();
  private readonly loads = new NewestRun();

  constructor() {
    makeObservable(this, { identityData: observableRef, hasFailed: observable });
  }

  open(): void {
    Emitter.addListener(EVENT_IDENTITY_DATA_UPDATE, this.updateIdentityDataExternal);
    void this.loadData();
  }

  dispose(): void {
    Emitter.removeListener(EVENT_IDENTITY_DATA_UPDATE, this.updateIdentityDataExternal);
    this.loads.drop();
  }

  /** A failure keeps what is shown, and gives nothing. */
  readonly loadData = async (): Promise<IdentityData | undefined> => {
    const isNewest = this.loads.start();
    const isSameSession = inThisSession();
    runInAction(() => (this.hasFailed = false));
    try {
      const identity = await getIdentityData();
      if (!isNewest() || !isSameSession()) return undefined;
      // That service answers a failure with an empty record, which would make a guest of the member.
      if (this.disableFields && !identity.login_password && hasAccount(getState()))
        throw new Error('The accounts service gave no profile');
      this.show(identity);
      storeIdentity(identity);
      return this.identityData;
    } catch (error) {
      log.error('The account was not loaded', error);
      if (isNewest()) runInAction(() => (this.hasFailed = true));
      return undefined;
    }
  };

  private readonly updateIdentityDataExternal = (identity: IdentityUser): void => {
    this.loads.drop();
    this.show(identity);
  };

  private show({ login_email, unverified_login_email, login_phone, unverified_login_phone }: IdentityUser): void {
    runInAction(() => {
      this.identityData = { login_email, unverified_login_email, login_phone, unverified_login_phone };
    });
  }
}

function storeIdentity(identity: IdentityUser): void {
  const hasLogin = identity.login_email || identity.unverified_login_email || identity.login_phone || identity.ac_id;
  // The accounts service takes a password for granted. A guest stored with one would be logged out without a warning.
  if (hasLogin || !shouldUseAccountsInsteadOfIdentity()) dispatch(setIdentityData(identity));
  if (hasLogin) reportAccountCreated(getAccountCreatedService);
}
