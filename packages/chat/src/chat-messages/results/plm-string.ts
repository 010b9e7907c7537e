import { formatNumOfPeople, MINIMUM_PLM } from '#/utils/src/numbers/format-num-of-people';
import type { CardEntry } from '#/wire/src/messages/results';

/** How many people answered alike, as texts show it: the results' own number, or that of the first card with one. */
export function plmString(data: { plm?: number | string } | undefined, cards?: CardEntry[]): string {
  const ofCards = cards?.map((card) => (card?.type === 'conditions' ? card.data?.plm : undefined)) ?? [];
  const plm = [data?.plm, ...ofCards].find((count) => typeof count === 'number' || count);
  return typeof plm === 'number' ? countOfPeople(plm) : (plm ?? '');
}

export function countOfPeople(plm: number | undefined): string {
  return formatNumOfPeople(plm, { min: MINIMUM_PLM, showExactAbove: true });
}
