import type { ComponentType } from 'react';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import type { SearchProps } from '../search/search';
import type { SearchDialogParams } from './search-dialog-params';

/** What a search dialog searches, and how it draws what it finds. */
export interface SearchList {
  SearchComponent: ComponentType<ListProps & Pick<SearchProps, 'onSelect'>>;
  searchComponentExtraProps: ListProps;
  /** The keyboard's "done" key submits the typed text as an item. */
  allowFreeText?: boolean;
  analyticsExtra: AnalyticsProperties;
}

export interface ListProps extends Omit<SearchProps, 'onSelect' | 'search'>, Required<Pick<SearchProps, 'search'>> {
  searchBarHint?: string;
  onMount?: () => void;
}

/** A function makes its list anew for each dialog. */
export type SearchListsMap = Record<string, SearchList | ((params: SearchDialogParams) => SearchList)>;

let makeLists = (): SearchListsMap => ({});
let lists: Map<string, SearchListsMap[string]> | undefined;

/** The lists are made when the first of them is asked for: the app starts without them. */
export function setSearchLists(make: () => SearchListsMap): void {
  makeLists = make;
  lists = undefined;
}

export function getSearchListByType(type: string): SearchListsMap[string] | undefined {
  lists ??= new Map(Object.entries(makeLists()));
  return lists.get(type);
}
