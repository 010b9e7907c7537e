import { PreshareAccountRoutes as ROUTES } from '#/services/src/routes';
import { createWizard } from './create-wizard';
import { submitAccount } from './save-account';
import { address } from './steps/address';
import { childName } from './steps/child-name';
import { details } from './steps/details';
import { email } from './steps/email';
import { phone } from './steps/phone';
import { photoId } from './steps/photo-id';
import { selfie } from './steps/selfie';

/** The server chooses among these steps and orders them. All is saved at the end. */
export const PreshareAccountWizard = createWizard({
  start: ROUTES.FIRST_SCREEN,
  steps: [email, phone, photoId, details, address, childName, selfie],
  submit: submitAccount,
});
