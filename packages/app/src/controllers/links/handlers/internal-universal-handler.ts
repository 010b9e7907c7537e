import { openDeeplinkInCurrentEnv } from '#/utils/src/links/open-deeplink-in-current-env';
import { createLogger } from '#/utils/src/logging/create-logger';
import { withoutIds } from '#/utils/src/logging/describe-error';
import { cachedParseUrl } from '../parsed-url';
import { universalLinkHandler } from './universal-link-handler';

const log = createLogger('app/src/controllers/links/handlers/internal-universal-handler');

/** Follows a link of the product's own that stands inside the app. A link of the app's scheme comes back as an event. */
export async function internalUniversalHandler(link: string): Promise<void> {
  const url = cachedParseUrl(link);
  try {
    if (url && universalLinkHandler.isApplicable(link, url)) await universalLinkHandler.apply(link, url);
    else await openDeeplinkInCurrentEnv(link);
  } catch {
    // The failure would quote the link, which may carry a sign-in code.
    log.error('Failed to open deep link', undefined, { path: withoutIds(link) });
  }
}
