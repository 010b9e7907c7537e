import { device } from '#/platform/src/device';
import { files } from '#/platform/src/files';
import { mimeByExtension } from '#/utils/src/files/mime-by-extension';
import { bundleAsset, existsBundleAsset } from './bundle-assets';

type Encoding = 'utf8' | 'base64';

/** A file that the content refers to. What the app doesn't bring along is kept on the device from its first reading on. */
export async function getFile(address: string, encoding: Encoding = 'utf8'): Promise<string | undefined> {
  if (!address) return undefined;
  const path = pathOf(address);
  if (!(await files.exists(path))) {
    if (await existsBundleAsset(address)) return bundleAsset(address, encoding);
    await download(address, path);
  }
  return encoding === 'base64' ? files.readBase64(path) : files.readText(path);
}

/** An address that an image view can show. */
export async function getImageURI(address: string, encoding: Encoding = 'utf8'): Promise<string | undefined> {
  if (!address) return undefined;
  const path = pathOf(address);
  // A browser's views can't read the app's files.
  if (encoding !== 'base64' && device.os !== 'web' && (await files.exists(path))) return path;
  const contents = await getFile(address, 'base64');
  return contents && `data:${mediaTypeOf(path)};base64,${contents}`;
}

function pathOf(address: string): string {
  const { hostname, pathname } = new URL(address);
  return `${files.cacheFolder}/assets/${hostname}${pathname}`;
}

const downloads = new Map<string, Promise<void>>();

/** A picture that a screen shows twice is fetched once, and a broken-off or refused download leaves no file behind. */
function download(address: string, path: string): Promise<void> {
  const running = downloads.get(path) ?? save(address, path).finally(() => downloads.delete(path));
  downloads.set(path, running);
  return running;
}

async function save(address: string, path: string): Promise<void> {
  const { status } = await files.download(address, `${path}.part`);
  if (status >= 200 && status < 300) return files.move(`${path}.part`, path);
  await files.remove(`${path}.part`);
  throw new Error(`The file could not be downloaded: status ${status}`);
}

const mediaTypes: typeof mimeByExtension = {
  ...mimeByExtension,
  gif: 'image/gif',
  svg: 'image/svg+xml',
  webp: 'image/webp',
};

function mediaTypeOf(path: string): string {
  const extension = /\.(\w+)$/.exec(path)?.[1]?.toLowerCase() ?? '';
  return mediaTypes[extension] ?? 'application/octet-stream';
}
