import type { ContentChanges, ContentRecord } from '#/platform/src/content-service/types';
import { type ContentBundle, isContentRecord } from './content-bundle';

/** The bundle with the changes in it; the same object when there are none. */
export function applyChanges(bundle: ContentBundle, changes: ContentChanges): ContentBundle {
  const { entries, assets, deletedEntries, deletedAssets, nextSyncToken } = changes;
  if (![entries, assets, deletedEntries, deletedAssets].some((list) => list.length)) return bundle;
  return {
    ...bundle,
    entries: merge(bundle.entries, entries, deletedEntries),
    assets: merge(bundle.assets, assets, deletedAssets),
    nextSyncToken,
  };
}

function merge(held: ContentRecord[], changed: ContentRecord[], deleted: ContentChanges['deletedEntries']) {
  const records = new Map<string, ContentRecord>();
  for (const record of [...held, ...changed]) if (isContentRecord(record)) records.set(record.sys.id, record);
  for (const { sys } of deleted) records.delete(sys.id);
  return [...records.values()];
}
