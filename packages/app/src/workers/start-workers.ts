import { flushMeCache, meCacheWatchdog } from '#/me/src/form-cache/flush-me-cache';
import { getStore } from '../store/store-holder';
import { clearMe } from './clear-me';
import { executeApiNew } from './execute-api-new';
import { fetchUserData } from './fetch-user-data';
import { handleLogin } from './handle-login';
import { setLocale } from './set-locale';
import { updateAnalyticsIdentity } from './update-analytics-identity';
import { updateUnreadBadge } from './update-unread-badge';
import type { StartListening, Worker } from './worker';

/** Those that follow the same action begin in this order. */
const WORKERS: Worker[] = [
  executeApiNew,
  setLocale,
  fetchUserData,
  handleLogin,
  updateUnreadBadge,
  clearMe,
  meCacheWatchdog,
  (startListening) => flushMeCache(startListening, getStore()),
  updateAnalyticsIdentity,
];

export function startWorkers(startListening: StartListening): void {
  for (const worker of WORKERS) worker(startListening);
}
