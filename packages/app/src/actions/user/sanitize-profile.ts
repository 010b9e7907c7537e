import type { Dayjs } from 'dayjs';
import { dayjs } from '#/utils/src/dates/dayjs';
import { parseDate } from '#/utils/src/dates/parse-date';
import { TIMESTAMP_FORMAT_STRING } from '#/utils/src/dates/timestamp';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { UserProfile } from '#/wire/src/users';

const log = createLogger('app/src/actions/user/sanitize-profile');

/** A profile as screens hand it over: the birth date may still be a date. */
export interface ProfileUpdate extends Omit<UserProfile, 'dob'> {
  dob?: string | Date | Dayjs | null;
}

/** The update to store and send. Without a readable birth date it has none, so that the stored one stays. */
export function sanitizeProfile({ dob, ...profile }: ProfileUpdate): UserProfile {
  if (profile.gender !== undefined && typeof profile.gender !== 'string') log.error('User, InvalidGender, error');
  if (!dob) return profile;
  const read = typeof dob === 'string' ? parseDate(dob) : dob;
  if (!read) log.error('User, dob invalid Date, error');
  const date = dayjs(read ?? null);
  if (!date.isValid()) {
    log.error('User, Date formatting returned Invalid Date, error');
    return profile;
  }
  return { ...profile, dob: date.format(TIMESTAMP_FORMAT_STRING) };
}
