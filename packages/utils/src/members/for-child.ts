import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { memberProvider } from './member-provider';

/** "For Leo", beside whatever belongs to a child of the account; nothing for the account holder's own. */
export function forChild(memberId: string | undefined): string | undefined {
  const name = childName(memberId);
  return name && Container.getInstance(Ids.Content).getString('common.member.for', 'For {{name}}', { name });
}

/** The same of a visit that is under way. While another member of the family has one, too, everybody's is named. */
export function forPatient(memberId: string | undefined, underWay: Array<string | undefined>): string | undefined {
  if (underWay.every((other) => other === memberId)) return forChild(memberId);
  const name = memberId && memberProvider.getMemberById(memberId)?.first_name;
  return name ? Container.getInstance(Ids.Content).getString('common.member.for', 'For {{name}}', { name }) : undefined;
}

export function childName(memberId: string | undefined): string | undefined {
  const member = memberId ? memberProvider.getMemberById(memberId) : undefined;
  if (!member || member.is_main_member) return undefined;
  return member.first_name || member.name || undefined;
}
