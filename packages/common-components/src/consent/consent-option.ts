/** An agreement that the member is asked to tick. */
export interface ConsentOption {
  key: string;
  /** Markdown. */
  text: string;
  /** Address of the agreement's document. */
  link?: string;
  checked?: boolean;
}

/** Agreements that most callers have asked for elsewhere. */
const LEGAL_AGREEMENTS = ['privacyPolicy', 'termsOfService', 'healthInformationExchangeConsent', 'carePlanDisclaimer'];

export function withoutLegalAgreements(options: ConsentOption[]): ConsentOption[] {
  return options.filter(({ key }) => !LEGAL_AGREEMENTS.includes(key));
}
