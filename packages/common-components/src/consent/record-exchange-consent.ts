import { patientService } from '#/salesforce-service/src/patient-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { memberProvider } from '#/utils/src/members/member-provider';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { SigneeType } from '#/wire/src/users';

const AGREEMENT = 'healthInformationExchangeConsent';

/**
 * Records whether other clinicians may see the active member's health record. The agreement itself is recorded in either
 * case: it says that the member was asked.
 */
export async function recordExchangeConsent(isShared: boolean): Promise<void> {
  const { userId } = Container.getInstance(Ids.UserProvider);
  if (!userId) throw new Error('Nobody is logged in');
  const { activeMember } = memberProvider;
  const choice = { hieOptOut: !isShared };

  if (!activeMember || activeMember.is_main_member) {
    await accountsService.updateLegalAgreement(userId, AGREEMENT);
    await patientService.updateUserPatientProfile(choice);
  } else {
    await accountsService.submitLegalAgreementsPeds([AGREEMENT], userId, activeMember.id, SigneeType.GUARDIAN);
    await patientService.updateMemberPatientProfile(choice, activeMember.id);
  }
  await Container.getInstance(Ids.Analytics).trackConsentProvided({
    legalAgreement: 'hie',
    selectedResponse: isShared ? 'opt_in' : 'opt_out',
  });
}
