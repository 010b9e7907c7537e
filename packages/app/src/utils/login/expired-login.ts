import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { keyValueStore } from '#/platform/src/key-value-store';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { hasUnsentWords, keepOpenDrafts } from '#/utils/src/unfinished';

const EXPIRED_LOGIN = '@@DRELM/EXPIRED_LOGIN';

/** Why nobody is logged in any more, until somebody has read it: in the browser's other tabs, too, and at the next start. */
export const expiredLogin = {
  /** Comes before the logout, after which nothing more is kept. */
  async note(): Promise<void> {
    keepOpenDrafts();
    await keyValueStore.setItem(EXPIRED_LOGIN, (await hasUnsentWords()) ? 'unsent' : 'read');
  },

  async tell(): Promise<void> {
    const noted = await keyValueStore.getItem(EXPIRED_LOGIN);
    if (!noted) return;
    const content = Container.getInstance(Ids.Content);
    await raiseAlert({
      title: content.getString('login.expired.title', ''),
      message: content.getString(noted === 'unsent' ? 'login.expired.unsent' : 'login.expired.body'),
    });
    await keyValueStore.removeItem(EXPIRED_LOGIN);
  },
};
