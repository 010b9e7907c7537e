import type { AccountPreference } from '#/services/src/contracts/account-preference';
import { setOptInSmsNotification } from '../../actions/user/user-actions';
import { dispatch } from '../../store/store-holder';

export class AccountPreferenceBridge implements AccountPreference {
  setOptInSmsNotification(optIn: boolean): void {
    dispatch(setOptInSmsNotification(optIn));
  }
}
