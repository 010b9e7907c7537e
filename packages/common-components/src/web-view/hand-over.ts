import { links } from '#/platform/src/links';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('common-components/src/web-view/hand-over');

/**
 * Gives an address that no page can have to the app that it is for. False for any other, which the web view loads.
 * `leave` closes the web view where the other app has taken its place.
 */
export function handOver(url: string, leave: () => void): boolean {
  const handing = handOverByScheme(url, leave);
  handing?.catch((error) => log.warn('No app took the address', error));
  return handing !== undefined;
}

function handOverByScheme(url: string, leave: () => void): Promise<void> | undefined {
  switch (/^[a-z][a-z\d+.-]*:/i.exec(url)?.[0].toLowerCase()) {
    case 'mailto:':
    case 'tel:':
    case 'sms:':
      return links.openURL(url);
    case 'maps:':
      return openInstead(url, leave);
    case 'intent:':
      return openIntent(url, leave);
    default:
      return undefined;
  }
}

/** An Android page asks for an app this way, and names the page to open where the app is missing. */
async function openIntent(url: string, leave: () => void): Promise<void> {
  if (await links.canOpenURL(url)) return links.openURL(url);
  const fallback = new URL(url).searchParams.get('link');
  if (fallback) await openInstead(fallback, leave);
}

async function openInstead(url: string, leave: () => void): Promise<void> {
  if (!(await links.canOpenURL(url))) return;
  await links.openURL(url);
  leave();
}
