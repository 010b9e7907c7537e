/*
 * Checks how a birth date that comes in several forms ends up in the action, and that an absent
 * payload leaves no field behind.
 */
import { fakeLogCollection } from '#/platform/src/log-collection/fake';
import { dayjs } from '#/utils/src/dates/dayjs';
import { setPayerAlias, updateCurrentUser } from './user-actions';

/**
 * The quotes around the T belong to the stored text.
 */
const BIRTHDAY = "1987-03-04'T'00:00:00.000000";

test.each([
  ['a stored text', BIRTHDAY, BIRTHDAY],
  ['a plain day', '1987-03-04', BIRTHDAY],
  ['a date', new Date(1987, 2, 4), BIRTHDAY],
  ['a date of the library', dayjs(new Date(1987, 2, 4)), BIRTHDAY],
  ['an empty text', '', undefined],
  ['a text that is no date', 'Invalid Date', undefined],
  ['a broken date', new Date('?'), undefined],
])('a birth date that comes as %s', (_, dob, expected) => {
  fakeLogCollection.lines = [];
  const { payload, args } = updateCurrentUser({ profile: { dob, gender: 'female' } });
  expect(payload).toStrictEqual({ profile: { gender: 'female', ...(expected && { dob: expected }) } });
  expect(args).toBe(payload);
  // An unreadable date is logged; an empty text counts as no date and passes silently.
  expect(fakeLogCollection.lines.length > 0).toBe(!!dob && !expected);
});

test('an action without a payload has no such field', () => {
  expect(setPayerAlias()).toStrictEqual({ type: 'drelm/user/SET_PAYER_ALIAS' });
});
