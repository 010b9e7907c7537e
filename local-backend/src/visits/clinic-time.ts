/** Where the clinicians work. Their hours stay the same on its clocks when daylight saving begins or ends. */
const CLINIC_ZONE = 'America/New_York';

const clinicClock = new Intl.DateTimeFormat('en-US', {
  timeZone: CLINIC_ZONE,
  hourCycle: 'h23',
  year: 'numeric',
  month: 'numeric',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
});

/** "2026-03-05", the clinic's day at this moment: in an American evening it is the next one already in UTC. */
export function toClinicDate(at: number): string {
  return new Date(at).toLocaleDateString('en-CA', { timeZone: CLINIC_ZONE });
}

/** Midnights in UTC that stand for the clinic's calendar days, from the day of the first moment to that of the last. */
export function clinicDays(from: Date, to: Date): Date[] {
  const days: Date[] = [];
  const last = clinicDay(to);
  for (const day = clinicDay(from); day <= last; day.setUTCDate(day.getUTCDate() + 1)) days.push(new Date(day));
  return days;
}

/** The moment at which the clinic's clocks show this time of one of `clinicDays`. */
export function atClinic(day: Date, hour: number, minute: number): Date {
  const shown = day.getTime() + (hour * 60 + minute) * 60_000;
  return new Date(shown - aheadOfUtc(shown - aheadOfUtc(shown)));
}

function clinicDay(moment: Date): Date {
  const shown = new Date(moment.getTime() + aheadOfUtc(moment.getTime()));
  return new Date(Date.UTC(shown.getUTCFullYear(), shown.getUTCMonth(), shown.getUTCDate()));
}

/** In milliseconds; negative in the west. */
function aheadOfUtc(moment: number): number {
  const parts = Object.fromEntries(clinicClock.formatToParts(moment).map(({ type, value }) => [type, Number(value)]));
  const { year = 0, month = 1, day, hour, minute } = parts;
  return Date.UTC(year, month - 1, day, hour, minute) - Math.floor(moment / 60_000) * 60_000;
}
