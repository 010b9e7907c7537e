import { getEditionRules } from '../editions/edition-rules';
import { dayjs } from './dayjs';

export const DOB_DATE_FORMAT = 'YYYY-MM-DD';

/** Where a picker of birth dates starts. */
export const DEFAULT_BIRTHDATE = new Date(1990, 0, 1);

// Account holders are 18 to 85 years old.
export const MAX_BIRTHDATE = dayjs().subtract(18, 'year').toDate();
export const MIN_BIRTHDATE = dayjs().subtract(85, 'year').startOf('day').toDate();
export const MAX_YEAR = MAX_BIRTHDATE.getFullYear();
export const MIN_YEAR = MIN_BIRTHDATE.getFullYear();

/** Whether a child of this birth date can have a profile. */
export function isValidPedsDob(birthDate: Date, now: Date = new Date()): boolean {
  const age = dayjs(now).diff(birthDate, 'year');
  return birthDate <= now && age >= getEditionRules().youngestChild && age <= 17;
}
