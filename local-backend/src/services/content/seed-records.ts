import { assets } from './assets';
import type { ContentRecord } from './content-entry';
import { appPictureEntries } from './entries/app-pictures';
import { bodyMapEntries } from './entries/body-maps';
import { findingEntries } from './entries/findings';
import { landingPageEntries } from './entries/landing-pages';
import { profileEntries } from './entries/profile-questions';
import { conditionEntries, questionEntry, reasonEntries } from './entries/reasons';
import { settingEntries } from './entries/settings';
import { textEntries } from './text-entries';
import { accountLongTexts, accountTexts } from './texts/account';
import { accountWizardLongTexts, accountWizardTexts } from './texts/account-wizards';
import { addressTexts } from './texts/addresses';
import { bubbleTexts } from './texts/bubbles';
import { carePlanLongTexts, carePlanTexts } from './texts/care-plan';
import { carePlanTabLongTexts, carePlanTabTexts } from './texts/care-plan-tab';
import { chatLongTexts, chatTexts } from './texts/chat';
import { commonTexts } from './texts/common';
import { conditionTexts } from './texts/conditions';
import { familyLongTexts, familyTexts } from './texts/family';
import { healthPlanLongTexts, healthPlanTexts } from './texts/health-plan';
import { healthProfileTexts } from './texts/health-profile';
import { historyEditorTexts } from './texts/history-editor';
import { historyWizardTexts } from './texts/history-wizard';
import { homeTexts } from './texts/home';
import { insuranceLongTexts, insuranceTexts } from './texts/insurance';
import { knowledgeLongTexts, knowledgeTexts } from './texts/knowledge';
import { labTestOfferEntries, labTestTexts } from './texts/lab-tests';
import { loginLongTexts, loginTexts } from './texts/login';
import { membershipLongTexts, membershipTexts } from './texts/membership';
import { partnerHomeLongTexts, partnerHomeTexts } from './texts/partner-home';
import { paymentLongTexts, paymentTexts } from './texts/payments';
import { photoTexts } from './texts/photos';
import { prescriptionTexts } from './texts/prescriptions';
import { primaryCareVisitTexts } from './texts/primary-care-visits';
import { profileTabLongTexts, profileTabTexts } from './texts/profile-tab';
import { questionnaireLongTexts, questionnaireTexts } from './texts/questionnaires';
import { registrationLongTexts, registrationTexts } from './texts/registration';
import { registrationDetailTexts } from './texts/registration-details';
import { resultsLongTexts, resultsTexts } from './texts/results';
import { searchTexts } from './texts/search';
import { startUpTexts } from './texts/start-up';
import { supportLongTexts, supportTexts } from './texts/support';
import { treatmentLongTexts, treatmentTexts } from './texts/treatments';
import { videoVisitLongTexts, videoVisitTexts } from './texts/video-visits';
import { visitSchedulerTexts } from './texts/visit-scheduler';
import { welcomeLongTexts, welcomeTexts } from './texts/welcome';
import { withSpanish } from './with-spanish';

const shortTexts = [
  accountTexts,
  accountWizardTexts,
  addressTexts,
  bubbleTexts,
  carePlanTexts,
  carePlanTabTexts,
  chatTexts,
  commonTexts,
  familyTexts,
  healthPlanTexts,
  healthProfileTexts,
  historyEditorTexts,
  historyWizardTexts,
  homeTexts,
  insuranceTexts,
  partnerHomeTexts,
  knowledgeTexts,
  labTestTexts,
  loginTexts,
  membershipTexts,
  paymentTexts,
  photoTexts,
  primaryCareVisitTexts,
  prescriptionTexts,
  profileTabTexts,
  questionnaireTexts,
  registrationTexts,
  registrationDetailTexts,
  resultsTexts,
  conditionTexts,
  searchTexts,
  startUpTexts,
  supportTexts,
  treatmentTexts,
  videoVisitTexts,
  visitSchedulerTexts,
  welcomeTexts,
];

const longTexts = [
  accountLongTexts,
  accountWizardLongTexts,
  profileTabLongTexts,
  carePlanLongTexts,
  carePlanTabLongTexts,
  chatLongTexts,
  familyLongTexts,
  healthPlanLongTexts,
  insuranceLongTexts,
  partnerHomeLongTexts,
  knowledgeLongTexts,
  loginLongTexts,
  membershipLongTexts,
  paymentLongTexts,
  questionnaireLongTexts,
  registrationLongTexts,
  resultsLongTexts,
  supportLongTexts,
  treatmentLongTexts,
  videoVisitLongTexts,
  welcomeLongTexts,
];

/** All content as a new service has it. A new topic is one line in a list above. */
export const seedRecords: ContentRecord[] = [
  ...assets,
  ...shortTexts.flatMap((texts) => textEntries('appStrings', texts)),
  ...longTexts.flatMap((texts) => textEntries('longAppStrings', texts)),
  ...reasonEntries,
  ...conditionEntries,
  questionEntry,
  ...[...profileEntries, ...findingEntries, ...bodyMapEntries, ...landingPageEntries].map(withSpanish),
  ...appPictureEntries,
  ...labTestOfferEntries,
  ...settingEntries,
];
