import type { Journey } from './harness/journey';
import { endOfService, forcedUpdate, maintenance } from './journeys/blocked-start';
import { firstStart } from './journeys/first-start';
import { kitGalleries, noKitGallery } from './journeys/kit-gallery';
import { language } from './journeys/language';
import { loaders } from './journeys/loaders';
import { loginJourneys } from './journeys/login-journeys';
import { endedSession, idleLogout, logoutByHand } from './journeys/logout';
import { lateCode, noConnection } from './journeys/no-connection';
import { restart } from './journeys/restart';
import { wizardJourneys } from './journeys/wizard-journeys';

/** One line a journey. */
export const journeys: Journey[] = [
  firstStart,
  ...loaders,
  restart,
  language,
  noConnection,
  lateCode,
  forcedUpdate,
  endOfService,
  maintenance,
  logoutByHand,
  idleLogout,
  endedSession,
  ...loginJourneys,
  ...wizardJourneys,
  noKitGallery,
  ...kitGalleries,
];
