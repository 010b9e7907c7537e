import { makeObservable, observable, runInAction } from 'mobx';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { NewestRun } from '#/utils/src/async/newest-run';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import { alertEmailResult, submitEmail } from '../../account/submit-email';
import { navigateToEmailPrompt, navigateToPhonePrompt } from '../../services/login/prompt-navigators';
import { getIdentityData } from '../../support/get-identity-data';
import { trackPress } from '../profile-actions';

const log = createLogger('app/src/profile-tab/models/personal-info-model');

export class PersonalInfoModel {
  phoneNumber = '';
  emailAddress = '';
  /** Empty once the address is verified. */
  unverifiedEmailAddress = '';
  private readonly loads = new NewestRun();

  constructor() {
    makeObservable(this, { phoneNumber: observable, emailAddress: observable, unverifiedEmailAddress: observable });
  }

  async init(): Promise<void> {
    const isNewest = this.loads.start();
    const { login_phone, login_email, unverified_login_email } = await getIdentityData();
    if (!isNewest()) return;
    runInAction(() => {
      this.phoneNumber = login_phone ?? '';
      this.emailAddress = login_email ?? '';
      this.unverifiedEmailAddress = unverified_login_email === login_email ? '' : (unverified_login_email ?? '');
    });
  }

  /** A failure keeps the values. */
  readonly refresh = (): void => {
    this.init().catch((error) => log.warn('The login was not read again', error));
  };

  readonly onEditPhoneNumber = (): void => {
    trackPress(ButtonPressTargets.PHONE);
    navigateToPhonePrompt({ mode: 'signup', changeNumber: true, onDone: this.refresh });
  };

  /** This prompt ends with a link in an e-mail and tells nobody; the view reads the login again on its return. */
  readonly onEditEmailAddress = (): void => navigateToEmailPrompt({ mode: 'signup' });

  readonly onVerifyEmailAddress = oneRunAtATime(async () =>
    alertEmailResult(await submitEmail(this.unverifiedEmailAddress)),
  );
}
