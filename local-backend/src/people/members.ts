/*
 * Builds the member records of a family from people, children or edited details, and reckons ages
 * from birth dates. Both converters go through createMember, and detailsOf goes the other way,
 * from a member back to details. Birth dates are split on their dashes and compared with the local
 * calendar day, so no time of day plays a part.
 */
import type { AgeGroup, Gender, GuardianType, Member } from '#/wire/src/users';
import { clock } from '../core/clock';
import type { Child, Person } from './people';

export function toMainMember(person: Person): Member {
  return createMember(`${person.id}-member`, person, { isMain: true });
}

export function toChildMember(child: Child): Member {
  return createMember(child.id, child, { isMain: false, guardian: child.guardian });
}

export interface Details {
  firstName: string;
  lastName: string;
  dob?: string;
  gender?: Gender;
}

export function createMember(
  id: string,
  { firstName, lastName, dob, gender }: Details,
  { isMain, guardian }: { isMain: boolean; guardian?: GuardianType },
): Member {
  return {
    id,
    name: `${firstName} ${lastName}`.trim(),
    first_name: firstName,
    display_name: firstName,
    is_main_member: isMain,
    // Children grow up while the backend runs.
    get age() {
      // Reads dob at each access, so a birth date that is assigned to the member later counts at
      // once. Spreading a member into a new object would freeze its age. Without a dob the age is
      // 0.
      return this.dob ? yearsSince(this.dob, new Date(clock.now())) : 0;
    },
    get age_group() {
      return isMain ? 'adult' : ageGroup(this.age);
    },
    dob,
    gender,
    guardian_type: guardian,
  };
}

/** As they were told, however many names somebody has. */
export function detailsOf({ name, first_name: firstName = name, dob, gender }: Member): Details {
  // Cuts the first name off by its length: "Ana Maria Rivera" with the first name "Ana" leaves
  // "Maria Rivera".
  return { firstName, lastName: name.slice(firstName.length).trim(), dob, gender };
}

function ageGroup(age: number): AgeGroup {
  if (age >= 18) return 'adult';
  return age >= 12 ? 'teen' : 'child';
}

export function monthsSince(dob: string, now = new Date()): number {
  const [year = 0, month = 1, day = 1] = dob.split('-').map(Number);
  // Born on 2020-05-20 and seen on 2021-05-19: 12 + 5 - 5 - 1 = 11 months, as the day hasn't come
  // yet.
  return (now.getFullYear() - year) * 12 + now.getMonth() + 1 - month - (now.getDate() < day ? 1 : 0);
}

/** By sex and age: a question that only they can answer. */
export function mayBePregnant({ gender, months = 30 * 12 }: { gender?: string; months?: number }): boolean {
  return gender === 'female' && months >= 12 * 12 && months < 55 * 12;
}

export function yearsSince(dob: string, now: Date): number {
  const [year = 0, month = 1, day = 1] = dob.split('-').map(Number);
  const hadBirthday = now.getMonth() + 1 > month || (now.getMonth() + 1 === month && now.getDate() >= day);
  return now.getFullYear() - year - (hadBirthday ? 0 : 1);
}
