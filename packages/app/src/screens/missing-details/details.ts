import { MAX_BIRTHDATE } from '#/utils/src/dates/birth-dates';
import { validateName } from '#/utils/src/forms/validators';
import type { Gender } from '#/wire/src/users';
import type { UserState } from '../../store/user/user-state';

export interface Details {
  name: string;
  dob?: Date;
  gender?: Gender;
}

export type Detail = keyof Details;

/** What the account lacks, in the order in which it is asked for. */
export function missingDetails({ name, profile }: UserState): Detail[] {
  const known = { name, dob: profile.dob, gender: profile.gender };
  return (['name', 'dob', 'gender'] as const).filter((detail) => !known[detail]);
}

/** Account holders are adults. */
export function isAcceptable(detail: Detail, { name, dob, gender }: Details): boolean {
  const isGood = { name: validateName(name), dob: !!dob && dob <= MAX_BIRTHDATE, gender: !!gender };
  return isGood[detail];
}
