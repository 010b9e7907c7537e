import type { ContentChanges, ContentRecord } from '#/platform/src/content-service/types';
import { type ContentBundle, isContentRecord } from './content-bundle';

/** The bundle with the changes in it; the same object when there are none. */
export function applyChanges(bundle: ContentBundle, changes: ContentChanges): ContentBundle {
  const { entries, assets, deletedEntries, deletedAssets, nextSyncToken } = changes;
  if (![entries, assets, deletedEntries, deletedAssets].some((list) => list.length)) return bundle;
  // The first synchronisation brings everything, so what it leaves out is gone.
  const held = bundle.nextSyncToken ? bundle : { entries: [], assets: [] };
  return {
    entries: mergeRecords(held.entries, entries, deletedEntries),
    assets: mergeRecords(held.assets, assets, deletedAssets),
    nextSyncToken,
  };
}

/** The changed records in place of those with the same id, without the deleted ones. */
export function mergeRecords(
  held: ContentRecord[],
  changed: ContentRecord[],
  deleted: ContentChanges['deletedEntries'] = [],
): ContentRecord[] {
  const records = new Map<string, ContentRecord>();
  for (const record of [...held, ...changed]) if (isContentRecord(record)) records.set(record.sys.id, record);
  for (const { sys } of deleted) records.delete(sys.id);
  return [...records.values()];
}
