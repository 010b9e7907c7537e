import type { Journey } from './harness/journey';
import { accountWizardJourneys } from './journeys/account-wizard-journeys';
import { bookedVisitJourneys } from './journeys/booked-visit-journeys';
import { browserTabJourneys } from './journeys/browser-tab-journeys';
import { cardJourneys } from './journeys/card-journeys';
import { carePlanJourneys } from './journeys/care-plan-journeys';
import { carePlanTabJourneys } from './journeys/care-plan-tab-journeys';
import { chatScreenJourneys } from './journeys/chat-screen-journeys';
import { chatsTabJourneys } from './journeys/chats-tab-journeys';
import { clinicianJourneys } from './journeys/clinician-journeys';
import { conditionJourneys } from './journeys/condition-journeys';
import { doorJourneys } from './journeys/door-journeys';
import { familyJourneys } from './journeys/family-journeys';
import { healthProfileJourneys } from './journeys/health-profile-journeys';
import { historyEditorJourneys } from './journeys/history-editor-journeys';
import { historyWizardJourneys } from './journeys/history-wizard-journeys';
import { homeJourneys } from './journeys/home-journeys';
import { insuranceJourneys } from './journeys/insurance-journeys';
import { kitJourneys } from './journeys/kit-gallery';
import { landingPageJourneys } from './journeys/landing-page-journeys';
import { linkJourneys } from './journeys/link-journeys';
import { loginJourneys } from './journeys/login-journeys';
import { mainScreenJourneys } from './journeys/main-screens';
import { medicalJourneys } from './journeys/medical-journeys';
import { membershipJourneys } from './journeys/membership-journeys';
import { partnerHomeJourneys } from './journeys/partner-home-journeys';
import { paymentJourneys } from './journeys/payment-journeys';
import { pharmacyJourneys } from './journeys/pharmacy-journeys';
import { photoJourneys } from './journeys/photo-journeys';
import { prescriptionJourneys } from './journeys/prescription-journeys';
import { primaryCareJourneys } from './journeys/primary-care-journeys';
import { profileAnswerJourneys } from './journeys/profile-answer-journeys';
import { profileTabJourneys } from './journeys/profile-tab-journeys';
import { questionJourneys } from './journeys/question-journeys';
import { questionnaireJourneys } from './journeys/questionnaire-journeys';
import { referralJourneys } from './journeys/referral-journeys';
import { registrationJourneys } from './journeys/registration-journeys';
import { resultsJourneys } from './journeys/results-journeys';
import { returningJourneys } from './journeys/returning-journeys';
import { schedulerJourneys } from './journeys/scheduler-journeys';
import { searchJourneys } from './journeys/search-journeys';
import { serviceTroubleJourneys } from './journeys/service-trouble-journeys';
import { spanishJourneys } from './journeys/spanish-journeys';
import { startUpJourneys } from './journeys/start-up-journeys';
import { storyJourneys } from './journeys/story-journeys';
import { supportJourneys } from './journeys/support-journeys';
import { tabJourneys } from './journeys/tab-journeys';
import { treatmentJourneys } from './journeys/treatment-journeys';
import { videoCallJourneys } from './journeys/video-call-journeys';
import { wizardJourneys } from './journeys/wizard-journeys';

/** One list a feature. */
const full: Journey[] = [
  ...startUpJourneys,
  ...loginJourneys,
  ...browserTabJourneys,
  ...wizardJourneys,
  ...homeJourneys,
  ...tabJourneys,
  ...doorJourneys,
  ...searchJourneys,
  ...questionJourneys,
  ...medicalJourneys,
  ...resultsJourneys,
  ...chatScreenJourneys,
  ...clinicianJourneys,
  ...referralJourneys,
  ...questionnaireJourneys,
  ...registrationJourneys,
  ...accountWizardJourneys,
  ...photoJourneys,
  ...conditionJourneys,
  ...cardJourneys,
  ...carePlanJourneys,
  ...chatsTabJourneys,
  ...carePlanTabJourneys,
  ...partnerHomeJourneys,
  ...paymentJourneys,
  ...schedulerJourneys,
  ...bookedVisitJourneys,
  ...linkJourneys,
  ...landingPageJourneys,
  ...profileAnswerJourneys,
  ...familyJourneys,
  ...profileTabJourneys,
  ...historyEditorJourneys,
  ...healthProfileJourneys,
  ...historyWizardJourneys,
  ...prescriptionJourneys,
  ...treatmentJourneys,
  ...storyJourneys,
  ...returningJourneys,
  ...spanishJourneys,
  ...supportJourneys,
  ...videoCallJourneys,
  ...serviceTroubleJourneys,
  ...primaryCareJourneys,
  ...insuranceJourneys,
  ...pharmacyJourneys,
  ...membershipJourneys,
  ...kitJourneys,
  ...mainScreenJourneys,
];

/** They meet most of the services on their way. */
const LONG = [
  'whole-story-returning',
  'whole-story-at-partner',
  'clinician-visit',
  'treatment',
  'prescription-renewal',
];

/** The long ones also go their way where the services say no more than they have to. */
const terse = full
  .filter(({ name }) => LONG.includes(name))
  .map((journey): Journey => ({ ...journey, name: `${journey.name}-terse`, isTerse: true }));

export const journeys: Journey[] = [...full, ...terse];
