import { PRE_VISIT_PREP_ROUTES as ROUTES } from '#/services/src/routes';
import { AdditionalDetails } from '../additional-details/additional-details';
import { EmailVerificationCheck } from '../email-verification/email-verification-check';
import { EmergencyContact } from '../emergency-contact/emergency-contact';
import type { StageScreen } from '../flow-stack/flow-stack';
import { PersonaFailure } from '../identity-check/persona-failure';
import { PersonaPolling } from '../identity-check/persona-polling';
import { Instructions } from '../instructions/instructions';
import { InsuranceScreen } from '../insurance/insurance-screen';
import { EpicLookUp } from '../patient-details/epic-look-up';
import { PharmacySelector } from '../pharmacy/pharmacy-selector';
import { AgeError, AgeWarning } from '../photo-id/age-notices';
import { Upload } from '../photo-id/upload';
import { SelfieInstructions } from '../selfie/selfie-instructions';
import { SelfieReview } from '../selfie/selfie-review';
import { SelfieTake } from '../selfie/selfie-take';

/** The screens of the registration. Which comes next is up to the flow manager. */
export const stages: StageScreen[] = [
  { name: ROUTES.INSTRUCTIONS, component: Instructions, back: 'leaves the flow' },
  { name: ROUTES.EMAIL_VERIFICATION, component: EmailVerificationCheck },
  { name: ROUTES.PHOTO_ID_UPLOAD, component: Upload, back: 'leaves the flow' },
  { name: ROUTES.PHOTO_ID_AGE_WARNING, component: AgeWarning },
  { name: ROUTES.PHOTO_ID_AGE_ERROR, component: AgeError },
  { name: ROUTES.PERSONA_POLLING, component: PersonaPolling },
  { name: ROUTES.PERSONA_FAILURE, component: PersonaFailure },
  { name: ROUTES.PATIENT_DETAILS, component: EpicLookUp, back: 'does nothing' },
  { name: ROUTES.SELFIE_INSTRUCTIONS, component: SelfieInstructions, back: 'does nothing' },
  { name: ROUTES.SELFIE_TAKE, component: SelfieTake },
  { name: ROUTES.SELFIE_REVIEW, component: SelfieReview },
  { name: ROUTES.EMERGENCY_CONTACT, component: EmergencyContact },
  { name: ROUTES.PHARMACY_SELCTOR, component: PharmacySelector },
  { name: ROUTES.INSURANCE_FLOW, component: InsuranceScreen },
  { name: ROUTES.ADDITIONAL_DETAILS, component: AdditionalDetails },
];
