import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { Member } from '#/wire/src/users';
import { memberProvider } from './member-provider';

/** "For Leo", beside whatever belongs to a child of the account; nothing for the account holder's own. */
export function forChild(memberId: string | undefined): string | undefined {
  const name = childName(memberId);
  return name && Container.getInstance(Ids.Content).getString('common.member.for', undefined, { name });
}

/**
 * "For Ana", too, where the account holder's own visit could be taken for somebody else's: beside those of `others` that are
 * under way, or on another member's profile.
 */
export function forPatient(memberId: string | undefined, others: Array<string | undefined>): string | undefined {
  const ownId = memberProvider.knownMembers.find(({ is_main_member }) => is_main_member)?.id;
  const patientId = memberId ?? ownId;
  if (others.every((other = ownId) => other === patientId)) return forChild(memberId);
  const patient = findMember(patientId);
  const name = patient && tellApart(patient, 'first_name');
  return name ? Container.getInstance(Ids.Content).getString('common.member.for', undefined, { name }) : undefined;
}

function childName(memberId: string | undefined): string | undefined {
  const member = findMember(memberId);
  if (!member || member.is_main_member) return undefined;
  return tellApart(member, member.first_name ? 'first_name' : 'name');
}

const findMember = (memberId: string | undefined) => memberProvider.knownMembers.find(({ id }) => id === memberId);

/** A member's name, and their age where the family has the name twice: "Sam, 7". */
export function tellApart(member: Member, part: 'name' | 'first_name' | 'display_name'): string | undefined {
  const name = member[part];
  const isShared = memberProvider.knownMembers.some((other) => other.id !== member.id && other[part] === name);
  return name && isShared && member.age ? `${name}, ${member.age}` : name || undefined;
}
