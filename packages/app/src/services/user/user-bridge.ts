import { jwtDecode } from 'jwt-decode';
import { computed, makeObservable, observable, runInAction } from 'mobx';
import type { UserProvider } from '#/services/src/contracts/user-provider';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { AccessTokenClaims } from '#/wire/src/users';
import { dispatchCurrentUserWithFeedback } from '../../actions/user/dispatch-current-user-with-feedback';
import {
  setFamilyModeActivated,
  setUserConfig,
  setUserFunnelData,
  updateLocale,
} from '../../actions/user/user-actions';
import { dispatch, getState } from '../../store/store-holder';
import { getGender } from '../../store/user/user-getters';
import {
  chatSound,
  emailConfirmed,
  familyModeActivated,
  hasAccount,
  id,
  locale,
  phoneConfirmed,
  userConfig,
  username,
} from '../../store/user/user-selectors';
import type { UserConfig } from '../../store/user/user-state';
import { tokens } from '../../utils/encryption-manager/tokens';

const log = createLogger('app/src/services/user/user-bridge');

/** The signed-in user, for packages that do not know the store: as the store has them when the bridge is made. */
export class UserBridge implements UserProvider {
  userId = id(getState());
  readonly memberId = getState().user.member_id;
  sound = chatSound(getState());
  readonly userGender = getGender(getState().user);
  readonly userHasAccount = hasAccount(getState());
  readonly loginPhone = phoneConfirmed(getState());
  readonly verifiedEmail = emailConfirmed(getState());
  private name = username(getState());
  private locale = locale(getState());
  private readonly isFamilyModeActivated = familyModeActivated(getState());
  private readonly config = userConfig(getState());

  constructor() {
    makeObservable<UserBridge, 'name' | 'locale'>(this, {
      userId: observable,
      sound: observable,
      name: observable,
      userName: computed,
      locale: observable,
      userLocale: computed,
    });
  }

  get userName(): string | null | undefined {
    return this.name;
  }

  set userName(name: string) {
    void this.saveUserName(name);
  }

  saveUserName(name: string): Promise<boolean> {
    runInAction(() => (this.name = name));
    return dispatchCurrentUserWithFeedback(dispatch, { name });
  }

  get userLocale(): string {
    return this.locale;
  }

  set userLocale(userLocale: string) {
    this.locale = userLocale;
    dispatch(updateLocale(userLocale));
  }

  get userFamilyModeActivated(): boolean | undefined {
    return this.isFamilyModeActivated;
  }

  set userFamilyModeActivated(isActivated: boolean) {
    dispatch(setFamilyModeActivated(isActivated));
  }

  get userConfig(): UserConfig | undefined {
    return this.config;
  }

  set userConfig(config: Partial<UserConfig>) {
    dispatch(setUserConfig(config));
  }

  set lastWebflowFunnelData(data: Record<string, unknown> | undefined) {
    dispatch(setUserFunnelData(data));
  }

  get partner(): string | undefined {
    const { accessToken } = tokens.getAccountsTokens();
    if (!accessToken) {
      log.error('no token found');
      return undefined;
    }
    return jwtDecode<Partial<AccessTokenClaims>>(accessToken).user_claims?.client_id;
  }
}
