import { Container } from '#/services/src/container';
import { EventTemplateNames } from '#/services/src/enumerations/event-template-names';
import { Ids } from '#/services/src/ids';
import { PRE_VISIT_PREP_ROUTES } from '#/services/src/routes';

/** `payer` is the insurer's alias. */
export function trackInsuranceScreen(name: string, payer: string | undefined): void {
  void Container.getInstance(Ids.Analytics).trackScreenView(name, describe(name, payer));
}

export function trackInsurancePress(target: string, payer: string): void {
  const facts = describe(PRE_VISIT_PREP_ROUTES.INSURANCE_ENTER_INFORMATION, payer);
  void Container.getInstance(Ids.Analytics).trackButtonPress(target, facts);
}

function describe(overrideScreenName: string, payer: string | undefined) {
  return { overrideScreenName, extra_parameter_name: 'payer', extra_parameter_value: payer };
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
