import { patientService } from '#/salesforce-service/src/patient-service';
import { Ids } from '#/services/src/ids';
import { provideService } from '#/services/src/testing/provide-service';
import { type DependentMember, memberProvider } from '#/utils/src/members/member-provider';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { recordExchangeConsent } from './record-exchange-consent';

const zoe: DependentMember = { ...Object.create(null), id: 'zoe', is_main_member: false };

test('a child’s guardian decides for the child alone', async () => {
  provideService(Ids.UserProvider, { userId: 'ann' });
  const trackConsentProvided = jest.fn();
  provideService(Ids.Analytics, { trackConsentProvided });
  const sign = jest.spyOn(accountsService, 'submitLegalAgreementsPeds').mockResolvedValue();
  const update = jest.spyOn(patientService, 'updateMemberPatientProfile').mockResolvedValue(Object.create(null));
  memberProvider.activeMember = zoe;

  await recordExchangeConsent(true);
  expect(sign).toHaveBeenCalledWith(['healthInformationExchangeConsent'], 'ann', 'zoe', 'guardian');
  expect(update).toHaveBeenCalledWith({ hieOptOut: false }, 'zoe');
  expect(trackConsentProvided).toHaveBeenCalledWith({ legalAgreement: 'hie', selectedResponse: 'opt_in' });
});
