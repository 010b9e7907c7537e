import { engagement } from '#/platform/src/engagement';
import type { Logger } from '../event-logger';
import { shouldReportEvent } from '../white-list';
import { defaultWhiteList } from './default-white-list';
import { getFlattenedAppboyPayload } from './get-flattened-appboy-payload';
import { getSha256 } from './get-sha256';

/** Under it other systems, which know the user's hash only, find the profile. */
const ALIAS_LABEL = 'ZozuZUZ';

/** The engagement service takes the events that its campaigns start from. */
export const appboyLogger: Logger = {
  async logEvent(name, { defaultPayload, basicPayload }) {
    const { target } = defaultPayload;
    if (!shouldReportEvent(name, target, defaultWhiteList)) return;
    engagement.logCustomEvent(`${name}_${target}`, getFlattenedAppboyPayload({ ...defaultPayload, ...basicPayload }));
  },

  /** `null` changes nothing here: `forgetUser` tells the service when its user has gone. */
  async setUserIdentity(id) {
    if (!id) return;
    const hash = getSha256(id);
    engagement.changeUser(id);
    engagement.addAlias(hash ?? '', ALIAS_LABEL);
    engagement.requestImmediateDataFlush();
  },
};
