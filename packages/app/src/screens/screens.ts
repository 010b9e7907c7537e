import { pharmacyScreens } from '#/addresses/src/pharmacies/pharmacy-screens';
import { shippingScreens } from '#/addresses/src/shipping/shipping-screens';
import { carePlanScreens } from '#/care-plan/src/care-plan-screens';
import { actionCardScreens } from '#/chat/src/chat-messages/action-card/action-card-screens';
import { exclusionScreens } from '#/chat/src/chat-messages/exclusion/exclusion-screens';
import { infoCardScreens } from '#/chat/src/chat-messages/info-card/info-card-screens';
import { photoScreens } from '#/chat/src/chat-messages/photo/photo-screens';
import { preShareScreens } from '#/chat/src/chat-messages/pre-share-me/pre-share-screens';
import { resultsScreens } from '#/chat/src/chat-messages/results/results-screens';
import { tamsicScreens } from '#/chat/src/chat-messages/results/tamsic/tamsic-screens';
import { triageScreens } from '#/chat/src/chat-triage/triage-screens';
import { commonScreens } from '#/common-components/src/common-screens';
import { introScreens } from '#/common-components/src/intro/intro-screens';
import { photoUploadScreens } from '#/common-components/src/photo-upload/photo-upload-screens';
import { searchScreens } from '#/common-components/src/search-screens';
import { healthProfileScreens } from '#/health-profile/src/health-profile-screens';
import { labTestScreens } from '#/lab-test/src/lab-test-screens';
import { manageProfilesScreens } from '#/me/src/manage-profiles/manage-profiles-screens';
import { meScreens } from '#/me/src/me-screens';
import { patientSelectScreens } from '#/me/src/patient-select/patient-select-screens';
import { medicalHistoryWizardScreens } from '#/medical-history-wizard/src/wizard-screens';
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { insuranceScreens } from '#/payments/src/insurance/insurance-screens';
import { paymentsScreens } from '#/payments/src/payments-screens';
import { preshareAccountScreens } from '#/preshare-account-wizard/src/preshare-account-screens';
import { pttScreens } from '#/ptt/src/ptt-screens';
import { questionnaireScreens } from '#/questionnaires/src/questionnaire-screens';
import { primaryCareScreens } from '#/scheduler/src/scheduler-screens';
import { schedulerScreens } from '#/scheduler-v2/src/scheduler-screens';
import { treatmentScreens } from '#/treatments/src/treatment-screens';
import { accountCompletionScreens } from '#/visit-registration/src/account-completion-screens';
import { popupScreens } from '#/zelkui/src/popup-screens';
import { accountScreens } from '../account/account-screens';
import { carePlanTabScreens } from '../care-plan-tab/care-plan-tab-screens';
import { chatScreens } from '../chat/chat-screens';
import { commonCareScreens } from '../common-care/common-care-screens';
import { debugScreens } from '../debug/debug-screens';
import { landingPageScreens } from '../landing-page/landing-page-screens';
import { offerScreens } from '../payments/offer/offer-screens';
import { paymentScreens } from '../payments/payment-screens';
import { subscriptionScreens } from '../payments/subscription/subscription-screens';
import { peopleLikeMeScreens } from '../people-like-me/people-like-me-screens';
import { prescriptionScreens } from '../prescriptions/prescription-screens';
import { supportScreens } from '../support/support-screens';
import { frameScreens } from './frame-screens';
import { loginScreens } from './login-screens';

/** The screens of the root stack, one list a feature; what is not here can't be opened. */
export const screens: ScreenRegistration[] = [
  ...frameScreens,
  ...popupScreens,
  ...commonScreens,
  ...searchScreens,
  ...chatScreens,
  ...carePlanTabScreens,
  ...triageScreens,
  ...photoScreens,
  ...photoUploadScreens,
  ...resultsScreens,
  ...pttScreens,
  ...insuranceScreens,
  ...pharmacyScreens,
  ...shippingScreens,
  ...subscriptionScreens,
  ...offerScreens,
  ...questionnaireScreens,
  ...schedulerScreens,
  ...primaryCareScreens,
  ...actionCardScreens,
  ...tamsicScreens,
  ...infoCardScreens,
  ...introScreens,
  ...exclusionScreens,
  ...loginScreens,
  ...commonCareScreens,
  ...patientSelectScreens,
  ...landingPageScreens,
  ...peopleLikeMeScreens,
  ...meScreens,
  ...medicalHistoryWizardScreens,
  ...healthProfileScreens,
  ...manageProfilesScreens,
  ...accountCompletionScreens,
  ...carePlanScreens,
  ...labTestScreens,
  ...preShareScreens,
  ...preshareAccountScreens,
  ...accountScreens,
  ...paymentsScreens,
  ...paymentScreens,
  ...prescriptionScreens,
  ...treatmentScreens,
  ...supportScreens,
  ...debugScreens,
];
