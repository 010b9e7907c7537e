import type { ContentRecord } from '#/platform/src/content-service/types';
import { configuration } from '#/utils/src/configuration/configuration';
import type { ContentBundle } from './content-bundle';
import { replaceValueInEntries } from './replace-value-in-entries';
import exported from './seed.json';

/** Fields by locale, by content type and key. */
const texts: Record<string, Record<string, ContentRecord['fields']>> = exported.texts;

const entries = Object.entries(texts).flatMap(([type, ofType]) =>
  Object.entries(ofType).map(([key, fields]) => ({
    sys: { id: `${type}.${key}`, type: 'Entry', contentType: { sys: { id: type } } },
    fields: { key: { 'en-US': key }, ...fields },
  })),
);

const bundlePackage: ContentBundle = {
  entries: replaceValueInEntries(entries, configuration.get('PARTNER_TYPE')),
  assets: [],
};

/** What is built into the app: the texts of its first screens. `npm run update-seed` writes them. */
export function readBundlePackage(): ContentBundle {
  return bundlePackage;
}
