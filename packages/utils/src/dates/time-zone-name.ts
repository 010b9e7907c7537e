/** Of the phone's own zone at that time: "EST", or "GMT+2" where there is no short name. */
export function timeZoneName(time: Date): string {
  const parts = new Intl.DateTimeFormat('en-US', { timeZoneName: 'short' }).formatToParts(time);
  return parts.find(({ type }) => type === 'timeZoneName')?.value ?? '';
}
