import { keyValueStore } from '#/platform/src/key-value-store';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/utils/login/unfinished-login');

const UNFINISHED_LOGIN = '@@DRELM/UNFINISHED_LOGIN';

/**
 * A mark that stands on the phone from before a login stores its tokens until it has stored the member. An app that was
 * killed in between ends the login at its next start; tokens without a member and without this mark are left over.
 */
export const unfinishedLogin = {
  note: () => keyValueStore.setItem(UNFINISHED_LOGIN, 'true'),

  async isNoted(): Promise<boolean> {
    try {
      return (await keyValueStore.getItem(UNFINISHED_LOGIN)) !== null;
    } catch (error) {
      log.error('Whether a login was interrupted is unknown', error);
      return false;
    }
  },

  forget: () => keyValueStore.removeItem(UNFINISHED_LOGIN),
};
