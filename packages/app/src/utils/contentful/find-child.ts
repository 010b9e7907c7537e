import type { ContentContext } from '#/services/src/contracts/content';
import { memberProvider } from '#/utils/src/members/member-provider';

/** The child that a text is about, who need not be the active member. */
export function findChild(context: ContentContext | undefined) {
  const member = memberProvider.getMember(context?.member_id);
  return member?.is_main_member === false ? member : undefined;
}
