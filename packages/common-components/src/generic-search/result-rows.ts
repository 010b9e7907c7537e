import type { ItemId, ItemView, RawItem } from './generic-search-params';

export type Row<Item> =
  | { data: Item; view: ItemView; isSelected: boolean; delimiterTitle?: undefined }
  | { data: Item; view: ItemView; delimiterTitle: string };

interface Choice<Item> {
  itemExtractor: (item: Item) => ItemView;
  selectedIds: ItemId[];
  /** Left out of the list. */
  initiallySelectedIds: ItemId[];
  /** The A-Z mode: sorted by title, with a row for each letter. */
  renderSortedOptions?: boolean;
}

export function toRows<Item extends RawItem>(results: Item[], choice: Choice<Item>): Row<Item>[] {
  const rows = results
    .map((data) => ({ data, view: choice.itemExtractor(data) }))
    .filter(({ view }) => !choice.initiallySelectedIds.includes(view.id))
    .map((row) => ({ ...row, isSelected: choice.selectedIds.includes(row.view.id) }));
  if (!choice.renderSortedOptions) return rows;

  const sorted = rows
    .filter(({ data }) => !data.hideInAZList)
    .sort((one, other) => Number(sortKey(one) > sortKey(other)) - Number(sortKey(one) < sortKey(other)));
  return sorted.flatMap((row, index): Row<Item>[] => {
    const letter = sortKey(row).charAt(0);
    const isFirst = letter !== sortKey(sorted[index - 1]).charAt(0);
    return isFirst ? [{ data: row.data, view: row.view, delimiterTitle: letter }, row] : [row];
  });
}

function sortKey(row: { view: ItemView } | undefined): string {
  // "Úlcera" stands before "Urticaria".
  return row?.view.title?.normalize('NFD').replace(/\p{M}/gu, '').toUpperCase() ?? '';
}
