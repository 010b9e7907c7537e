import type { ReactNode } from 'react';

/** How the search shows one of the caller's items, and tells it from the others. */
export interface ItemView {
  id: ItemId;
  title: string | undefined;
  /** Shown when it is the address of an SVG picture. */
  iconUrl?: string;
  subtitle?: string;
  /** The chip of the item can take it out of the selection. */
  isRemovable?: boolean;
}

export type ItemId = string | number | undefined;

/** What the search reads of the caller's items themselves. */
export interface RawItem {
  code?: unknown;
  hideInAZList?: boolean;
  /** Drawn by `renderCustomDesignElement` in place of a row. */
  useCustomDesign?: boolean;
}

/**
 * The screen never closes itself: `onSelected` and `onCancel` do. The functions are methods, whose parameters are compared
 * both ways, so that the parameters for any kind of item fit the route.
 */
export interface GenericSearchParams<Item extends object = object> {
  title: string;
  searchInputPlaceholder?: string;
  /** `isSorted` asks for the whole list, for the A-Z mode. */
  fetchResults(query: string, offset: number, pageSize: number | undefined, isSorted: boolean): Promise<Item[]>;
  /** Without one there is no paging. */
  pageSize?: number;
  itemExtractor(item: Item): ItemView;
  /** One item, or on saving the whole selection. */
  onSelected(items: Item[]): void;
  /** Closing hands the selection back as saving does. */
  onCancel(selection: Item[]): void;
  /** Offered before anything is typed. */
  commonSearchItems?: Item[] | null;
  commonItemsLabel?: string;
  /** Chosen before the screen opened, and left out of the results. */
  selected?: Item[];
  isMultiSelect?: boolean;
  saveLabel?: string;
  /** A pick empties the results and keeps the keyboard up for the next entry. */
  accessoryBarModeEnabled?: boolean;
  isAZDisabled?: boolean;
  showInitiallySelectedItems?: boolean;
  useV2Design?: boolean;
  renderCustomDesignElement?: (onPress: () => void) => ReactNode;
  enableScrollToEndButton?: boolean;
  scrollButtonTappedEvent?: () => void;
}
