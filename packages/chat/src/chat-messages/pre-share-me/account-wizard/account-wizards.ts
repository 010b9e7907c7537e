import { createWizard } from '#/preshare-account-wizard/src/create-wizard';
import { AccountWizardRoutes, AccountWizardScanIdRoutes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { address } from './steps/address';
import { email } from './steps/email';
import { emergencyContact } from './steps/emergency-contact';
import { idPhoto, scannedId } from './steps/id-photo';
import { childLegalName, legalName } from './steps/legal-name';
import { phone } from './steps/phone';
import { scannedDetails } from './steps/scanned-details';
import { selfie } from './steps/selfie';

// Each step saves its own answer before the next one opens.

export const AccountWizard = createWizard({
  start: AccountWizardRoutes.PLEXA_ACCOUNT_NAME,
  steps: [legalName, email, phone, idPhoto, address, emergencyContact],
  cancelTarget: ButtonPressTargets.CREATE_ACCOUNT_CANCEL,
});

export const AccountWizardScanId = createWizard({
  start: AccountWizardScanIdRoutes.PLEXA_ACCOUNT_CHILD_NAME,
  steps: [childLegalName, email, phone, scannedId, scannedDetails, address, selfie, emergencyContact],
  cancelTarget: ButtonPressTargets.CREATE_ACCOUNT_CANCEL,
});
