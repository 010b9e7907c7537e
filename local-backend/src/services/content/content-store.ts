import { randomUUID } from 'node:crypto';
import { seeded } from '../../core/seeded';
import type { ContentRecord } from './content-entry';
import { seedRecords } from './seed-records';

interface Kept {
  record: ContentRecord;
  /** Counts the changes; 0 in the seed. */
  revision: number;
  isDeleted: boolean;
}

const content = seeded(() => ({
  run: randomUUID().slice(0, 8),
  revision: 0,
  kept: new Map<string, Kept>(seedRecords.map((record) => [record.sys.id, { record, revision: 0, isDeleted: false }])),
}));

export function findRecord(id: string): ContentRecord | undefined {
  const kept = content.current.kept.get(id);
  return kept?.isDeleted ? undefined : kept?.record;
}

export function saveRecord(record: ContentRecord): void {
  content.current.revision += 1;
  content.current.kept.set(record.sys.id, { record, revision: content.current.revision, isDeleted: false });
}

export function deleteRecord(id: string): void {
  const kept = content.current.kept.get(id);
  if (!kept) return;
  content.current.revision += 1;
  content.current.kept.set(id, { ...kept, revision: content.current.revision, isDeleted: true });
}

/**
 * What changed since the token was given. Without a token it is everything, and also with one from before the last start
 * or reset: the records name this backend's address, which may be another now.
 */
export function changesSince(token = '') {
  const { run, revision, kept } = content.current;
  const [tokenRun, tokenRevision] = token.split('.');
  const since = tokenRun === run ? Number(tokenRevision) : -1;
  const changes = [...kept.values()].filter((one) => one.revision > since);
  return {
    changed: changes.filter((one) => !one.isDeleted).map((one) => one.record),
    deleted: changes.filter((one) => one.isDeleted).map((one) => one.record),
    token: `${run}.${revision}`,
  };
}
