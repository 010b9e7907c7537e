import { buildConfiguration } from './configuration';

/**
 * What a phone's system hands to an app comes to a page behind its address: `#link=` and the encoded link, for one. The
 * address is tidied up, so that a reload doesn't bring it again. In development only: any web page can lead to such an
 * address, and nobody but the system may speak for it.
 */
export function takeFromAddress(kind: 'link' | 'notification'): string | null {
  const { hash, pathname, search } = window.location;
  const mark = `#${kind}=`;
  if (buildConfiguration.ENVIRONMENT !== 'local' || !hash.startsWith(mark)) return null;
  window.history.replaceState(window.history.state, '', pathname + search);
  try {
    return decodeURIComponent(hash.slice(mark.length));
  } catch {
    // An address that was cut off in the middle of an escape hands over nothing.
    return null;
  }
}
