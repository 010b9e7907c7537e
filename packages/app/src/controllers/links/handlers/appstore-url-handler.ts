import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { UrlHandler } from '../app-url-controller';
import { isBundleUrl } from '../link-kinds';

const log = createLogger('app/src/controllers/links/handlers/appstore-url-handler');

/** Opens the app's page in the store, also while the app refuses to start without an update. */
export const appstoreUrlHandler: UrlHandler = {
  isApplicable: (link, { hostname }) => isBundleUrl(link) && hostname === 'appstore',
  apply() {
    const { appStoreUrl = '' } = Container.getInstance(Ids.Vezodadev);
    links.openURL(appStoreUrl).catch((error) => log.warn('did not open', error));
  },
};
