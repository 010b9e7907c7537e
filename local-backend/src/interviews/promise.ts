import { type CareId, careFor } from '../catalogue/cares';
import type { Line } from '../chats/wording';

const FREE = 'You can still ask a clinician here, and it costs nothing.';

/** What a clinician here does about it, in the words that she begins with. Where she only names who helps, nobody pays. */
export function promise(id: CareId): Line {
  const { says = [], onlyRefers } = careFor(id);
  const lines = [...says, ...(onlyRefers ? [FREE] : [])];
  const wordsTo = (reader: keyof Line) =>
    lines.map((line) => (typeof line === 'string' ? line : line[reader])).join('\n\n');
  return { adult: wordsTo('adult'), child: wordsTo('child') };
}
