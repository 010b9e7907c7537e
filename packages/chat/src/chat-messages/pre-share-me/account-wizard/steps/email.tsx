import { useState } from 'react';
import type { StepProps, WizardStep } from '#/preshare-account-wizard/src/router';
import { EmailStep } from '#/preshare-account-wizard/src/steps/email';
import { AccountWizardRoutes as ROUTES } from '#/services/src/routes';
import { shouldUseAccountsInsteadOfIdentity } from '#/vadaderovuz/src/should-use-accounts-instead-of-identity';

/** Only a login without any address gets the one that is typed; otherwise it goes to the patient record. */
function AccountEmail({ router }: StepProps) {
  const [sendsLink] = useState(() => !router.store.loginEmail && !shouldUseAccountsInsteadOfIdentity());
  return <EmailStep router={router} sendsLink={sendsLink} />;
}

export const email: WizardStep = {
  route: ROUTES.PLEXA_ACCOUNT_EMAIL,
  screen: AccountEmail,
  isNeeded: ({ hasConfirmedEmail }) => !hasConfirmedEmail,
};
