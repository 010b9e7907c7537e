import { seeded } from '../../core/seeded';

/** What each analytics service was told, oldest first: "mobile", "engagement", "routing", "crashes". */
export const analyticsRecords = seeded<Record<string, unknown[]>>(() => ({}));

export function keepRecords(sink: string, records: unknown[]): void {
  analyticsRecords.current[sink] = [...(analyticsRecords.current[sink] ?? []), ...records];
}
