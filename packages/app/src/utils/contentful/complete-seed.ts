import { configuration } from '#/utils/src/configuration/configuration';
import exported from './assets/seed-records.json';
import { CONTENT_HOST, type ContentBundle, isContentRecord } from './content-bundle';
import { getContentHost } from './content-host';
import { replaceValueInEntries } from './replace-value-in-entries';
import { readBundlePackage } from './seed';

/** All content that the app brings along. It is large: import this module only when it is needed. */
export function completeSeed(): ContentBundle {
  const all: unknown[] = exported;
  const records = all.filter(isContentRecord);
  const entries = records.filter(({ sys }) => sys.type === 'Entry');
  const assets = records.filter(({ sys }) => sys.type === 'Asset');
  const host = getContentHost();
  return {
    entries: [...readBundlePackage().entries, ...replaceValueInEntries(entries, configuration.get('PARTNER_TYPE'))],
    assets: host ? JSON.parse(JSON.stringify(assets).replaceAll(CONTENT_HOST, host)) : [],
  };
}
