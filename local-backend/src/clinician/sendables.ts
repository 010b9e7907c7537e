import { medicineCheck } from './answers/medicines';
import type { Sendable } from './sendable';
import { accountWizards } from './sendables/account-wizards';
import { covidResultCard, followUpCard, subAcuteCard } from './sendables/action-cards';
import { bloodPressureForm } from './sendables/blood-pressure-form';
import { careTeamMenu } from './sendables/care-team-menu';
import { dangerQuestion } from './sendables/danger-question';
import { diagnosis } from './sendables/diagnosis';
import { finding } from './sendables/finding';
import { historyWizard } from './sendables/history-wizard';
import { allergyCheck, backgroundHistory, medicalHistory } from './sendables/medical-history';
import { pages } from './sendables/pages';
import { pharmacyRequest } from './sendables/pharmacy-request';
import { photoRequest } from './sendables/photo-request';
import { plans } from './sendables/plans';
import { profileReview } from './sendables/profile-review';
import { questionnaires } from './sendables/questionnaires';
import { brokenRecordSync, recordSync } from './sendables/record-sync';
import { referrals } from './sendables/referrals';
import { refillOffer } from './sendables/refill-offer';
import { clinicianReport } from './sendables/reports';
import { topicMenu } from './sendables/topic-menu';
import { videoCall } from './sendables/video-call';
import { historySyncPreparation, visitRegistration } from './sendables/visit-registration';

/** All that the clinician can send. Each has a file in `sendables/`. */
export const sendables: Sendable[] = [
  topicMenu,
  careTeamMenu,
  finding,
  medicineCheck,
  dangerQuestion,
  diagnosis,
  covidResultCard,
  followUpCard,
  subAcuteCard,
  historyWizard,
  medicalHistory,
  backgroundHistory,
  allergyCheck,
  profileReview,
  photoRequest,
  pharmacyRequest,
  refillOffer,
  visitRegistration,
  historySyncPreparation,
  ...accountWizards,
  videoCall,
  bloodPressureForm,
  recordSync,
  brokenRecordSync,
  clinicianReport,
  ...questionnaires,
  ...referrals,
  ...plans,
  ...pages,
];
