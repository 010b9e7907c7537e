import { configuration } from '#/utils/src/configuration/configuration';
import exported from './assets/seed-records.json';
import { CONTENT_HOST, type ContentBundle, isContentRecord } from './content-bundle';
import { replaceValueInEntries } from './replace-value-in-entries';
import { seed } from './seed';

/** All content that the app brings along. It is large: import this module only when it is needed. */
export function completeSeed(): ContentBundle {
  const all: unknown[] = exported;
  const records = all.filter(isContentRecord);
  const entries = records.filter(({ sys }) => sys.type === 'Entry');
  const assets = records.filter(({ sys }) => sys.type === 'Asset');
  const host = configuration.get('ZELK_CONTENTFUL_HOST');
  return {
    entries: [...seed.entries, ...replaceValueInEntries(entries, configuration.get('PARTNER_TYPE'))],
    assets: host ? JSON.parse(JSON.stringify(assets).replaceAll(CONTENT_HOST, withScheme(host))) : [],
  };
}

function withScheme(host: string): string {
  return /^https?:\/\//.test(host) ? host : `https://${host}`;
}
