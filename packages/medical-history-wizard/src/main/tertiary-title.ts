/*
 * Gives the short text shown for an entry, taken from one answer. The kind picks the source: a
 * sentence with the year of the answer, or the title of the chosen option. Both year sentences
 * pass through one helper, so a missing year leads to undefined in either.
 */
import { yearOf } from '#/me/src/profile-utils/string-answer';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import type { ProfileQuestion } from '#/wire/src/profile';

/** What the last line of an entry says of its first question. */
export const TertiaryTitle = { STARTED: 0, IN: 1, RELATIVES: 2, UNDEFINED: 3 } as const;
export type TertiaryTitle = (typeof TertiaryTitle)[keyof typeof TertiaryTitle];

export function getSectionItemTertiaryTitle(
  { value, options }: Pick<ProfileQuestion, 'value' | 'options'>,
  kind: TertiaryTitle,
): string | undefined {
  const year = yearOf(value);
  switch (kind) {
    case TertiaryTitle.STARTED:
      return startedIn(year);
    case TertiaryTitle.IN:
      return withYear('medical.history.done.in', 'In {{year}}', year);
    case TertiaryTitle.RELATIVES:
      // The comparison is strict, so an answer that equals no option's value gives undefined, as
      // does a question without options.
      return options?.find((option) => option.value === value)?.title;
    default:
      return undefined;
  }
}

/** Nothing without a year: a clinician reads this, too. */
export function startedIn(year: number | null | undefined): string | undefined {
  return withYear('medical.history.started.in', 'Started in {{year}}', year);
}

function withYear(key: TextKey, text: string, year: number | null | undefined): string | undefined {
  // A year of 0 counts as none, just like null and undefined.
  return year ? Container.getInstance(Ids.Content).getString(key, text, { year }) : undefined;
}
