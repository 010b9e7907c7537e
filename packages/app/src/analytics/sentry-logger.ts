import { crashReporter } from '#/platform/src/crash-reporter';
import type { Logger } from './event-logger';

/** The crash reporter learns whose reports follow, and no event. */
export const sentryLogger: Logger = {
  async setUserIdentity(id) {
    crashReporter.setUser(id ? { id } : null);
  },
};
