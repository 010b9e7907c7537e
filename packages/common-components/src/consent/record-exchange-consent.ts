import { getStatus } from '#/http-client/src/get-status';
import { patientService } from '#/salesforce-service/src/patient-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';
import { memberProvider } from '#/utils/src/members/member-provider';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { SigneeType } from '#/wire/src/users';

const AGREEMENT = 'healthInformationExchangeConsent';

/** What was chosen for this member before. Where nobody has chosen yet, a record is shared. */
export async function readExchangeConsent(memberId?: string): Promise<boolean> {
  const childId = memberProvider.getDependentId(memberId);
  try {
    const { data } = await (childId
      ? patientService.getMemberPatientProfile(childId)
      : patientService.getUserPatientProfile());
    return !data.hieOptOut;
  } catch (error) {
    if (getStatus(error) === 404) return true;
    throw error;
  }
}

/**
 * Records whether other clinicians may see a member's health record, by default the active member's. The agreement itself
 * is recorded in either case: it says that the member was asked.
 */
export async function recordExchangeConsent(isShared: boolean, memberId?: string): Promise<void> {
  const { userId } = Container.getInstance(Ids.UserProvider);
  if (!userId) throw new Error('Nobody is logged in');
  const childId = memberProvider.getDependentId(memberId);
  const choice = { hieOptOut: !isShared };
  const isSameSession = inThisSession();

  if (childId) {
    await accountsService.submitLegalAgreementsPeds([AGREEMENT], userId, childId, SigneeType.GUARDIAN);
    await patientService.updateMemberPatientProfile(choice, childId);
  } else {
    await accountsService.updateLegalAgreement(userId, AGREEMENT);
    // The profile that is open by then may be somebody else's.
    if (!isSameSession()) return;
    await patientService.updateUserPatientProfile(choice);
  }
  await Container.getInstance(Ids.Analytics).trackConsentProvided({
    legalAgreement: 'hie',
    selectedResponse: isShared ? 'opt_in' : 'opt_out',
  });
}
