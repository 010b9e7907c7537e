import { Container } from '#/services/src/container';
import type { KeyBefore } from '#/services/src/contracts/content';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { memberProvider } from './member-provider';

/** The key of a text that has other words for a child. */
type KeyWithPeds = KeyBefore<'.peds'> & TextKey;

/** The text itself, which may hold the child's name. */
export function getTextAbout(memberId: string | undefined, key: KeyWithPeds, defaultText?: string): string | undefined {
  const content = Container.getInstance(Ids.Content);
  return content.getString(getPedsKeyIfNeeded(key, memberId), defaultText, undefined, { member_id: memberId });
}

/** The content key of a text that is worded differently for a child: the given member, or else the active one. */
export function getPedsKeyIfNeeded(key: KeyWithPeds, memberId?: string): TextKey {
  return memberProvider.getDependentId(memberId) ? `${key}.peds` : key;
}
