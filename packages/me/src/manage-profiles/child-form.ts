/*
 * Checks what was typed for a child, formats the social security number, and turns the form into
 * the request's shape. The check and the conversion each trim the raw text themselves, so the form
 * keeps it as typed.
 */
import { DOB_DATE_FORMAT } from '#/utils/src/dates/birth-dates';
import { dayjs } from '#/utils/src/dates/dayjs';
import { trimTextSpaces } from '#/utils/src/forms/trim-text-spaces';
import { validateName } from '#/utils/src/forms/validators';
import type { NewPatient } from '#/wire/src/accounts';
import { STATES_AND_TERRITORIES } from '#/wire/src/states';
import type { Gender, GuardianType } from '#/wire/src/users';

export interface ChildForm {
  firstName: string;
  lastName: string;
  relationship?: GuardianType;
  gender?: Gender;
  dob?: Date;
  /** Absent where the form doesn't ask for it. */
  ssn?: string;
  phone: { number: string; isValid: boolean };
  line1: string;
  line2: string;
  city: string;
  state: string;
  zipCode: string;
}

export const ADULT_AGE = 18;

/** The fields that are missing or wrong. */
export function findInvalidFields(form: ChildForm, now: Date = new Date()): Array<keyof ChildForm> {
  const { firstName, lastName, relationship, gender, dob, ssn, phone, line1, city, state, zipCode } = form;
  // A field passes when its value is truthy, so a trimmed text can stand for its own check. The
  // rows' order is the order of the result. A birth date must not lie ahead, and its completed
  // years must be under 18.
  const checks: Array<[keyof ChildForm, unknown]> = [
    ['firstName', validateName(trimTextSpaces(firstName))],
    ['lastName', validateName(trimTextSpaces(lastName))],
    ['relationship', relationship],
    ['gender', gender],
    ['dob', dob && dob <= now && dayjs(now).diff(dob, 'year') < ADULT_AGE],
    ['ssn', ssn === undefined || /^\d{3}-\d{2}-\d{4}$/.test(ssn)],
    ['phone', !phone.number || phone.isValid],
    ['line1', line1.trim()],
    ['city', city.trim()],
    ['state', STATES_AND_TERRITORIES.some(({ value }) => value === state)],
    ['zipCode', /^\d{5}([-\s]\d{4})?$/.test(zipCode.trim())],
  ];
  return checks.filter(([, passes]) => !passes).map(([field]) => field);
}

/** "123456" becomes "123-45-6". Digits beyond the ninth stay, for the check to refuse. */
export function formatSsn(typed: string): string {
  const digits = typed.replace(/\D/g, '');
  // Empty groups drop out before the join, so "123" gets no trailing dash. Ten digits,
  // "1234567890", give "123-45-67890", which the pattern refuses.
  return [digits.slice(0, 3), digits.slice(3, 5), digits.slice(5)].filter(Boolean).join('-');
}

/**
 * Expects a form that has passed the check, as it refuses nothing itself: a missing gender would
 * come out as FEMALE, and a missing birth date as today.
 */
export function toNewPatient(form: ChildForm): NewPatient {
  return {
    firstName: trimTextSpaces(form.firstName) ?? '',
    lastName: trimTextSpaces(form.lastName) ?? '',
    relationship: form.relationship ?? '',
    sex: form.gender === 'male' ? 'MALE' : 'FEMALE',
    dob: dayjs(form.dob).format(DOB_DATE_FORMAT),
    phoneNumber: form.phone.number,
    state: form.state,
    city: form.city.trim(),
    zipCode: form.zipCode.trim(),
    addressOne: form.line1.trim(),
    line1: form.line1.trim(),
    line2: form.line2.trim(),
    ssn: form.ssn,
  };
}
