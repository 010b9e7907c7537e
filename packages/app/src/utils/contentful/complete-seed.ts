import { configuration } from '#/utils/src/configuration/configuration';
import exported from './assets/seed-records.json';
import { CONTENT_HOST, type ContentBundle, isContentRecord } from './content-bundle';
import { getContentHost } from './content-host';
import { replaceValueInEntries } from './replace-value-in-entries';
import { readBundlePackage } from './seed';

/** All content that the app brings along. It is large: import this module only when it is needed. */
export async function completeSeed(): Promise<ContentBundle> {
  const all: unknown[] = exported;
  const records = all.filter(isContentRecord);
  const entries = records.filter(({ sys }) => sys.type === 'Entry');
  const assets = records.filter(({ sys }) => sys.type === 'Asset');
  const host = getContentHost();
  const addressOf = host ? (path: string) => host + path : await holdPictures();
  return {
    entries: [...readBundlePackage().entries, ...replaceValueInEntries(entries, configuration.get('PARTNER_TYPE'))],
    assets: JSON.parse(JSON.stringify(assets), (_, value: unknown) =>
      typeof value === 'string' && value.startsWith(CONTENT_HOST) ? addressOf(value.slice(CONTENT_HOST.length)) : value,
    ),
  };
}

/** Where the build names no content service, a picture's address holds the picture itself. */
async function holdPictures(): Promise<(path: string) => string> {
  const pictures: Record<string, string> = (await import('./assets/pictures.json')).default;
  return (path) => `data:image/svg+xml,${encodeURIComponent(pictures[path] ?? '')}`;
}
