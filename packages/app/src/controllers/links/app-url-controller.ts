import { alerts } from '#/platform/src/alerts';
import { links } from '#/platform/src/links';
import { createLogger } from '#/utils/src/logging/create-logger';
import { setIsOpenFromNotification } from '../../store/foreground-flags';
import { dispatch } from '../../store/store-holder';
import { type Handler, offer, withHandlers, withoutHandlers } from '../handler';
import { cachedParseUrl, type ParsedUrl } from './parsed-url';

const log = createLogger('app/src/controllers/links/app-url-controller');

export type UrlHandler = Handler<[url: string, parsedUrl: ParsedUrl]>;

let urlHandlers: readonly UrlHandler[] = [];

/** Every link that reaches the app comes by here. The phase that is live says who answers. */
export const AppUrlController = {
  /** Listens from now on; resolves when the link that started the app, if one did, has been followed. */
  async configureUrlLinking(): Promise<void> {
    links.addListener((url) => {
      AppUrlController.onURL({ url }).catch((error) => log.error('A link was not followed to its end', error));
    });
    const url = await links.getInitialURL();
    if (url) await AppUrlController.onURL({ url });
  },

  addUrlHandlers(handlers: readonly UrlHandler[]): void {
    urlHandlers = withHandlers(urlHandlers, handlers);
  },

  removeUrlHandlers(handlers: readonly UrlHandler[]): void {
    urlHandlers = withoutHandlers(urlHandlers, handlers);
  },

  /** Resolves with false for a text that is no link. */
  async onURL({ url }: { url: string }): Promise<boolean> {
    const parsedUrl = cachedParseUrl(url);
    if (!parsedUrl) return false;
    alerts.leave();
    dispatch(setIsOpenFromNotification(true));
    await offer(urlHandlers, url, parsedUrl);
    return true;
  },
};
