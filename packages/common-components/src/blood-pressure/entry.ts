/*
 * Turns what is typed into the blood-pressure form into a measurement, and saved measurements into
 * the answer to a chat message. An entry starts in `newEntry`, is checked by `findFaults`, and
 * goes to `toMeasurement` only once that returned no fault, because the conversion checks nothing
 * again. Both read date and time through the same helpers, so what passes the check is what gets
 * stored.
 */
import { dayjs } from '#/utils/src/dates/dayjs';
import type { AnsweredReading, BloodPressureData } from '#/wire/src/messages/blood-pressure';
import type { Measurement } from '#/wire/src/profile';

/** The reading being edited, as it was typed. An empty text is no value. */
export type Entry = Record<'date' | 'time' | 'systolic' | 'diastolic' | 'pulse' | 'bodyPosition' | 'bodySite', string>;

export type EntryField = keyof Entry;

/** Numbers are crossed when the upper one isn't the higher. */
export type Fault = 'missing' | 'invalid' | 'crossed' | 'future';

export type Faults = Partial<Record<EntryField, Fault>>;

/**
 * The limits themselves are valid: 40 and 260 pass, 39 and 261 don't. These calls run while the
 * module loads, which works because `within` is a hoisted function declaration.
 */
export const isSystolicValid = within(40, 260);
export const isDiastolicValid = within(30, 150);
export const isPulseValid = within(40, 480);

const NUMBER_RULES = [
  ['systolic', isSystolicValid],
  ['diastolic', isDiastolicValid],
  ['pulse', isPulseValid],
] as const;

const REQUIRED = ['systolic', 'diastolic', 'bodyPosition', 'bodySite'] as const;

export function newEntry(now: Date): Entry {
  // Both formats must stay readable by `readDay` and `readTime`, or a fresh entry would start with
  // faults. Seconds are dropped, so the prefilled moment is not after `now`.
  const [date, time] = [dayjs(now).format('MM/DD/YYYY'), dayjs(now).format('hh:mm a')];
  return { date, time, systolic: '', diastolic: '', pulse: '', bodyPosition: '', bodySite: '' };
}

/** A position or a time alone is no reading. */
export function hasReading(entry: Entry): boolean {
  return NUMBER_RULES.some(([field]) => entry[field].trim());
}

/** What keeps the entry out of the medical record. */
export function findFaults(entry: Entry, allFieldsOptional: boolean, now: Date): Faults {
  const faults: Faults = {};
  // Pulse is not in the list, so it is never reported as missing.
  for (const field of allFieldsOptional ? [] : REQUIRED) if (!entry[field].trim()) faults[field] = 'missing';
  for (const [field, isValid] of NUMBER_RULES) {
    const text = entry[field].trim();
    // Digits only: `Number` alone would also take "1e2" as 100 and let it through the range.
    if (text && !(/^\d+$/.test(text) && isValid(Number(text)))) faults[field] = 'invalid';
  }
  const [upper, lower] = [entry.systolic, entry.diastolic].map((text) => text.trim());
  // Compared only when both numbers are there and in range. Equal values count as crossed too: 120
  // over 120 is a fault, 120 over 80 is none.
  if (upper && lower && !faults.systolic && !faults.diastolic && Number(upper) <= Number(lower)) {
    faults.systolic = 'crossed';
  }
  // A day without a time is its midnight, so today is not in the future; a later hour of today is
  // caught by the time check below.
  const day = readDay(entry.date);
  if (!day.isValid()) faults.date = 'invalid';
  else if (day.isAfter(now)) faults.date = 'future';
  if (!readTime(entry.time)) faults.time = 'invalid';
  else if (!faults.date && takenAt(entry).isAfter(now)) faults.time = 'future';
  return faults;
}

/** Of an entry without faults. */
export function toMeasurement(entry: Entry): Measurement {
  // `Number('')` is 0, so a blank text has to become null before it is converted.
  const toNumber = (text: string) => (text.trim() ? Number(text) : null);
  return {
    effectiveDateTime: takenAt(entry).format('YYYY-MM-DDTHH:mm:ssZ'),
    systolic: toNumber(entry.systolic),
    diastolic: toNumber(entry.diastolic),
    bodyPosition: entry.bodyPosition || undefined,
    bodySite: entry.bodySite || undefined,
    pulse: toNumber(entry.pulse),
  };
}

/** Only a message of the second form wants its readings in the answer. */
export function getAnswerData(saved: Measurement[], data?: BloodPressureData): AnsweredReading[] | undefined {
  if (!data?.isV2) return undefined;
  return saved.map(({ effectiveDateTime, bodyPosition, bodySite, pulse, diastolic, systolic }) => {
    // The split gives the UTC day and time: 20:30 at offset -05:00 becomes 01:30:00.000Z of the
    // next day.
    const [date = '', time = ''] = new Date(effectiveDateTime).toISOString().split('T');
    return {
      effectiveDateTime: { date, time },
      bodyPosition: data.options?.bodyPosition?.enum?.find(({ id }) => id === bodyPosition),
      bodySite: data.options?.bodySite?.enum?.find(({ id }) => id === bodySite),
      pulse: pulse ?? undefined,
      diastolic: diastolic ?? undefined,
      systolic: systolic ?? undefined,
    };
  });
}

function within(lowest: number, highest: number): (value?: number) => boolean {
  return (value) => value === undefined || (value >= lowest && value <= highest);
}

function takenAt({ date, time }: Entry) {
  const { hour = 0, minute = 0 } = readTime(time) ?? {};
  return readDay(date).hour(hour).minute(minute);
}

function readDay(text: string) {
  // Strict parsing refuses text that merely resembles a date, so each way of leaving out a leading
  // zero needs its own format.
  return dayjs(text.trim(), ['MM/DD/YYYY', 'M/D/YYYY', 'MM/D/YYYY', 'M/DD/YYYY'], true);
}

function readTime(text: string): { hour: number; minute: number } | undefined {
  const [, hour, minute, half] = /^(0?[1-9]|1[0-2]):([0-5]\d)\s*([ap])\.?\s*m\.?$/i.exec(text.trim()) ?? [];
  if (!half) return undefined;
  // The remainder turns hour 12 into 0 before the half day is added: 12:05 am gives 0, 12:05 pm
  // gives 12 and 1:30 pm gives 13.
  return { hour: (Number(hour) % 12) + (half.toLowerCase() === 'p' ? 12 : 0), minute: Number(minute) };
}
