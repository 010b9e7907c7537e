import { createLogger } from '#/utils/src/logging/create-logger';
import { getContentHost } from './content-host';

const log = createLogger('app/src/utils/contentful/bundle-assets');

/** Whether the app has brought along the content's picture at this address. */
export async function existsBundleAsset(address: string): Promise<boolean> {
  return (await findPicture(address)) !== undefined;
}

/** Rejects for a picture that the app has not brought along. */
export async function bundleAsset(address: string, encoding: 'utf8' | 'base64' = 'utf8'): Promise<string> {
  const picture = await findPicture(address);
  if (picture === undefined) throw new Error('The app brings no such picture along');
  return encoding === 'base64' ? btoa(String.fromCharCode(...new TextEncoder().encode(picture))) : picture;
}

async function findPicture(address: string): Promise<string | undefined> {
  const host = getContentHost();
  if (!host || !address.startsWith(host)) return undefined;
  const path = address.slice(host.length).replace(/[?#].*/, '');
  try {
    const pictures: Record<string, string> = (await import('./assets/pictures.json')).default;
    return Object.hasOwn(pictures, path) ? pictures[path] : undefined;
  } catch (error) {
    // A browser fetches them over the network.
    log.warn('The pictures that the app brings along were not loaded', error);
    return undefined;
  }
}
