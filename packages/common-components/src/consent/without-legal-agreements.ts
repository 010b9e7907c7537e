import type { ConsentOption } from '#/wire/src/messages/question';

/** Agreements that most callers have asked for elsewhere. */
const LEGAL_AGREEMENTS = ['privacyPolicy', 'termsOfService', 'healthInformationExchangeConsent', 'carePlanDisclaimer'];

export function withoutLegalAgreements(options: ConsentOption[]): ConsentOption[] {
  return options.filter(({ key }) => !LEGAL_AGREEMENTS.includes(key));
}
