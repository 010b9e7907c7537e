import { dayjs } from '#/utils/src/dates/dayjs';
import { parseDate } from '#/utils/src/dates/parse-date';
import type { LabOrderRecord } from '#/wire/src/care-plan';

/** Tests that are done together, newest first. */
export type LabGroup = [newest: LabOrderRecord, ...others: LabOrderRecord[]];

const RECENT = 90;

/** A test without a key is left out. */
export function computeGroupedRecords(
  labs: LabOrderRecord[],
  keyOf: (lab: LabOrderRecord) => string | undefined,
): LabGroup[] {
  const groups = new Map<string, LabGroup>();
  for (const lab of [...labs].sort(descendingSortByCreatedDate)) {
    const key = keyOf(lab);
    const group = groups.get(key ?? '');
    if (group) group.push(lab);
    else if (key) groups.set(key, [lab]);
  }
  // Each group came up with its newest test, so they are in order themselves.
  return [...groups.values()];
}

/** Undated ones last. */
export function descendingSortByCreatedDate(one: LabOrderRecord, other: LabOrderRecord): number {
  return Number(parseDate(other.createdDate) ?? 0) - Number(parseDate(one.createdDate) ?? 0);
}

/** A group counts by its newest test. One without a date counts as recent, so that it is not hidden. */
export function recentLabs(labs: LabGroup[], now = new Date()): LabGroup[] {
  const limit = dayjs(now).subtract(RECENT, 'day').toDate();
  return labs.filter(([{ createdDate }]) => (parseDate(createdDate) ?? now) > limit);
}
