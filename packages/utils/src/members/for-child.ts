import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { memberProvider } from './member-provider';

/** "For Leo", beside whatever belongs to a child of the account; nothing for the account holder's own. */
export function forChild(memberId: string | undefined): string | undefined {
  const name = childName(memberId);
  return name && Container.getInstance(Ids.Content).getString('common.member.for', 'For {{name}}', { name });
}

/**
 * "For Ana", too, where the account holder's own visit could be taken for somebody else's: beside those of `others` that are
 * under way, or on another member's profile.
 */
export function forPatient(memberId: string | undefined, others: Array<string | undefined>): string | undefined {
  const ownId = memberProvider.mainMember?.id;
  const patientId = memberId ?? ownId;
  if (others.every((other = ownId) => other === patientId)) return forChild(memberId);
  const name = patientId && memberProvider.getMemberById(patientId)?.first_name;
  return name ? Container.getInstance(Ids.Content).getString('common.member.for', 'For {{name}}', { name }) : undefined;
}

function childName(memberId: string | undefined): string | undefined {
  const member = memberId ? memberProvider.getMemberById(memberId) : undefined;
  if (!member || member.is_main_member) return undefined;
  return member.first_name || member.name || undefined;
}
