import type { Journey } from '../harness/journey';
import { endOfService, forcedUpdate, maintenance } from './blocked-start';
import { browserBack, browserBackAfterLogin, browserBackInFrame, browserBackStopped } from './browser-back';
import { firstStart } from './first-start';
import { language } from './language';
import { loaders } from './loaders';
import { endedSession, idleLogout, logoutByHand } from './logout';
import { newRelease, newReleaseForGuest } from './new-release';
import { lateCode, noConnection, noNetwork } from './no-connection';
import { restart } from './restart';
import { steeringPanel } from './steering-panel';
import { wideWindow } from './wide-window';

/** The app around its features: how it starts, what keeps it from starting, and how a session ends. */
export const startUpJourneys: Journey[] = [
  firstStart,
  ...loaders,
  restart,
  language,
  wideWindow,
  steeringPanel,
  browserBack,
  browserBackAfterLogin,
  browserBackInFrame,
  browserBackStopped,
  noConnection,
  noNetwork,
  lateCode,
  ...newRelease,
  newReleaseForGuest,
  forcedUpdate,
  endOfService,
  maintenance,
  logoutByHand,
  idleLogout,
  endedSession,
];
