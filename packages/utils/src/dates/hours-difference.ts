const MINUTE = 60_000;

/** Hours between two times, both cut to the whole minute. */
export function hoursDifference(one: Date, other: Date): number {
  const minutes = Math.floor(one.getTime() / MINUTE) - Math.floor(other.getTime() / MINUTE);
  return Math.abs(minutes) / 60;
}
