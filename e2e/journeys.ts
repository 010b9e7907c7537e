import type { Journey } from './harness/journey';
import { chatScreenJourneys } from './journeys/chat-screen-journeys';
import { chatsTab } from './journeys/chats-tab';
import { clinicianJourneys } from './journeys/clinician-journeys';
import { kitJourneys } from './journeys/kit-gallery';
import { loginJourneys } from './journeys/login-journeys';
import { medicalJourneys } from './journeys/medical-journeys';
import { questionJourneys } from './journeys/question-journeys';
import { searchJourneys } from './journeys/search-journeys';
import { startUpJourneys } from './journeys/start-up-journeys';
import { wizardJourneys } from './journeys/wizard-journeys';

/** One list a feature. */
export const journeys: Journey[] = [
  ...startUpJourneys,
  ...loginJourneys,
  ...wizardJourneys,
  ...searchJourneys,
  ...questionJourneys,
  ...medicalJourneys,
  ...chatScreenJourneys,
  ...clinicianJourneys,
  chatsTab,
  ...kitJourneys,
];
