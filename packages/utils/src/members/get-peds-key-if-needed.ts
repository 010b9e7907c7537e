import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { memberProvider } from './member-provider';

/** The text itself, which may hold the child's name. */
export function getTextAbout(memberId: string | undefined, key: string, defaultText?: string): string | undefined {
  const content = Container.getInstance(Ids.Content);
  return content.getString(getPedsKeyIfNeeded(key, memberId), defaultText, undefined, { member_id: memberId });
}

/** The content key of a text that is worded differently for a child: the given member, or else the active one. */
export function getPedsKeyIfNeeded(key: string, memberId?: string): string {
  return memberProvider.getDependentId(memberId) ? `${key}.peds` : key;
}
