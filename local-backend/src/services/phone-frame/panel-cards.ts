import type { Sendable } from '../../clinician/sendable';
import { accountWizards } from './cards/account-wizards';
import { covidResultCard, followUpCard, subAcuteCard } from './cards/action-cards';
import { diagnosis } from './cards/diagnosis';
import { historyWizard } from './cards/history-wizard';
import { allergyCheck, backgroundHistory, medicalHistory } from './cards/medical-history';
import { pages } from './cards/pages';
import { photoRequest } from './cards/photo-request';
import { profileReview } from './cards/profile-review';
import { brokenRecordSync, recordSync } from './cards/record-sync';
import { referrals } from './cards/referrals';
import { clinicianReport } from './cards/reports';
import { historySyncPreparation, visitRegistration } from './cards/visit-registration';

/** Cards and forms that only somebody at the panel sends, in the clinician's place. Each has a file in `cards/`. */
export const panelCards: Sendable[] = [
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
  visitRegistration,
  historySyncPreparation,
  ...accountWizards,
  recordSync,
  brokenRecordSync,
  clinicianReport,
  ...referrals,
  ...pages,
];
