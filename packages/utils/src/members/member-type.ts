import { memberProvider } from './member-provider';

export const PRIMARY_MEMBER = 'primary_member';
export const DEPENDENT_MEMBER_CHILD = 'dependent_member_child';

/** The kind of member that an analytics event names: without an id, that of the active member. */
export function getMemberType(memberId: string | undefined) {
  return memberProvider.getDependentId(memberId) ? DEPENDENT_MEMBER_CHILD : PRIMARY_MEMBER;
}
