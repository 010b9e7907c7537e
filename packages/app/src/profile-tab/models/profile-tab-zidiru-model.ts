import { MembersModel } from './members-model';
import { DefaultPaymentMethodModel, MembershipModel } from './payment-models';
import { PersonalInfoModel } from './personal-info-model';
import { SettingsModel } from './settings-model';
import { SupportModel } from './support-model';

/** The state and the actions behind the profile tab, made anew at each switch to it. */
export class ProfileTabZidiruModel {
  readonly personalInfoModel = new PersonalInfoModel();
  readonly settingsModel = new SettingsModel();
  readonly defaultPaymentMethodModel = new DefaultPaymentMethodModel();
  readonly membershipModel = new MembershipModel();
  readonly supportModel = new SupportModel();
  readonly membersModel = new MembersModel();

  /** Rejects when the login or the members can't be read. */
  async init(): Promise<void> {
    await this.personalInfoModel.init();
    this.settingsModel.init();
    await this.defaultPaymentMethodModel.init();
    await this.membershipModel.init();
    await this.membersModel.init();
  }
}
