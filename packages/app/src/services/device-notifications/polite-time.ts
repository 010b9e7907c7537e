const MORNING = 7;
const LAST_HOUR = 21;

/** When to show what should wake nobody up: the next morning while it is night, else nothing, which means at once. */
export function politeTime(now: Date): Date | undefined {
  const hour = now.getHours();
  if (hour >= MORNING && hour <= LAST_HOUR) return undefined;
  const morning = new Date(now);
  if (hour > LAST_HOUR) morning.setDate(now.getDate() + 1);
  morning.setHours(MORNING);
  return morning;
}
