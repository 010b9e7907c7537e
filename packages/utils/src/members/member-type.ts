import { memberProvider } from './member-provider';

export const PRIMARY_MEMBER = 'primary_member';
export const DEPENDENT_MEMBER_CHILD = 'dependent_member_child';

/** What events say of whom they are about. Without an id, that is the active member. */
export function getMemberType(memberId: string | undefined) {
  return memberProvider.getDependentId(memberId) ? DEPENDENT_MEMBER_CHILD : PRIMARY_MEMBER;
}
