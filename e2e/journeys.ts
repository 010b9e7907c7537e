import type { Journey } from './harness/journey';
import { kitJourneys } from './journeys/kit-gallery';
import { loginJourneys } from './journeys/login-journeys';
import { searchJourneys } from './journeys/search-journeys';
import { startUpJourneys } from './journeys/start-up-journeys';
import { wizardJourneys } from './journeys/wizard-journeys';

/** One list a feature. */
export const journeys: Journey[] = [
  ...startUpJourneys,
  ...loginJourneys,
  ...wizardJourneys,
  ...searchJourneys,
  ...kitJourneys,
];
