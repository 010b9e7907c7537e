import { MIN_BIRTHDATE } from '#/utils/src/dates/birth-dates';
import { parseDate } from '#/utils/src/dates/parse-date';
import { memberProvider } from '#/utils/src/members/member-provider';

/** Nothing in the patient's life began earlier. Where the day isn't known, it is the earliest that account holders have. */
export function birthOf(patientId: string | undefined): Date {
  return parseDate(patientId && memberProvider.getMemberById(patientId)?.dob) ?? MIN_BIRTHDATE;
}
