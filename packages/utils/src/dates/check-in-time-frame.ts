/** How long around its start a visit can be checked in to, in milliseconds. */
export function getCheckInTimeFrame(): number {
  return 15 * 60_000;
}
