import { Container } from '#/services/src/container';
import { EventTemplateNames } from '#/services/src/enumerations/event-template-names';
import { Ids } from '#/services/src/ids';
import { PRE_VISIT_PREP_ROUTES } from '#/services/src/routes';

// Which insurance a member has is nobody's business but theirs: no event says it.

export function trackInsuranceScreen(name: string): void {
  void Container.getInstance(Ids.Analytics).trackScreenView(name, { overrideScreenName: name });
}

export function trackInsurancePress(target: string): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(target, {
    overrideScreenName: PRE_VISIT_PREP_ROUTES.INSURANCE_ENTER_INFORMATION,
  });
}

export async function trackInsuranceUpdated(caseId: string): Promise<void> {
  await Container.getInstance(Ids.Analytics).track(EventTemplateNames.INSURANCE_UPDATED, { caseId });
}

/** The member has read what they may have to pay themselves. */
export function trackNSAConsentProvided(patientId: string): void {
  void Container.getInstance(Ids.Analytics).track(EventTemplateNames.CONSENT_PROVIDED, {
    legalAgreement: 'surpriseBillingConsent',
    patientId,
    signee: 'self',
  });
}
