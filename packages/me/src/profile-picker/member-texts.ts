/*
 * Builds the short texts that the profile picker and its avatars show for a member.
 */
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { DependentMemberStore } from '#/utils/src/members/member-provider';
import type { Member } from '#/wire/src/users';

/**
 * An empty first_name falls back to name too.
 */
export function getMemberDisplayName({ first_name, name }: Pick<Member, 'first_name' | 'name'>): string {
  return first_name || name;
}

export function getActiveOrFirstMemberName({ activeMember, knownMembers }: DependentMemberStore): string {
  return activeMember?.name || knownMembers[0]?.name || '';
}

/** "7 y.o | Male"; without an age only "Male". */
export function getAgeGenderString(age: number | undefined, gender: string | undefined): string {
  const content = Container.getInstance(Ids.Content);
  const genderText =
    gender === 'male'
      ? content.getString('profile.add.child.disclaimer.gender.male')
      : content.getString('profile.add.child.disclaimer.gender.female');
  // Age 0 is falsy, so it gets the baby text in place of a number of years; an undefined age gets
  // neither.
  const yearsText = !!age && `${age} ${content.getString('profile.manage.dependents.y.o', 'y.o')}`;
  const babyText = age === 0 && content.getString('profile.manage.dependents.baby');
  // Drops the false parts, so no stray separator appears.
  return [yearsText, babyText, genderText].filter(Boolean).join(' | ');
}
