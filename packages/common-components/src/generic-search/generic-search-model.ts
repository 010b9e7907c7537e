import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { GenericSearchParams, ItemId, RawItem } from './generic-search-params';

const log = createLogger('common-components/src/generic-search/generic-search-model');

const TYPING_PAUSE = 250;

type Source<Item extends object> = Pick<
  GenericSearchParams<Item>,
  'fetchResults' | 'pageSize' | 'itemExtractor' | 'selected' | 'accessoryBarModeEnabled'
>;

/** The query, the results and the selection of one search screen. */
export class GenericSearchModel<Item extends object> {
  query = '';
  results: Item[] = [];
  status: 'searching' | 'loadingMore' | 'done' | 'failed' = 'searching';
  isAZMode = false;
  selection: Item[];

  private hasMore = false;
  private pause: ReturnType<typeof setTimeout> | undefined;
  private readonly searches = new NewestRun();

  constructor(private readonly source: Source<Item>) {
    this.selection = source.selected ?? [];
    makeObservable(this, {
      query: observable,
      results: observableRef,
      status: observable,
      isAZMode: observable,
      selection: observableRef,
      search: action,
      setQuery: action,
      setAZMode: action,
      loadMore: action,
      toggle: action,
      remove: action,
    });
  }

  get selectedIds(): ItemId[] {
    return this.selection.map((item) => this.idOf(item));
  }

  search(): void {
    this.stop();
    this.status = 'searching';
    void this.fetchPage([]);
  }

  setQuery(query: string): void {
    if (query === this.query) return;
    this.query = query;
    // The A-Z list holds everything, whatever is typed.
    if (query) this.isAZMode = false;
    this.stop();
    this.status = 'searching';
    this.pause = setTimeout(() => this.search(), TYPING_PAUSE);
  }

  setAZMode(isOn: boolean): void {
    this.isAZMode = isOn;
    this.search();
  }

  /** The A-Z mode has the whole list already. */
  loadMore(): void {
    if (!this.hasMore || this.isAZMode || this.status === 'searching' || this.status === 'loadingMore') return;
    this.status = 'loadingMore';
    void this.fetchPage(this.results);
  }

  /** Adds the item to the selection or takes it out, and empties the field for the next one. */
  toggle(item: Item): void {
    const id = this.idOf(item);
    if (this.selectedIds.includes(id)) this.remove(id);
    else this.selection = [...this.selection, item];

    if (!this.source.accessoryBarModeEnabled) {
      this.setQuery('');
      return;
    }
    this.stop();
    this.query = '';
    this.results = [];
    this.status = 'done';
  }

  remove(id: ItemId): void {
    this.selection = this.selection.filter((item) => this.idOf(item) !== id);
  }

  /** Drops the search that is waiting or running. */
  stop(): void {
    clearTimeout(this.pause);
    this.searches.drop();
    this.hasMore = false;
  }

  private async fetchPage(before: Item[]): Promise<void> {
    const isNewest = this.searches.start();
    const { pageSize } = this.source;
    try {
      const page = await this.source.fetchResults(this.query, before.length, pageSize, this.isAZMode);
      if (!isNewest()) return;
      runInAction(() => {
        this.results = [...before, ...page];
        this.hasMore = pageSize !== undefined && page.length >= pageSize;
        this.status = 'done';
      });
    } catch (error) {
      log.error('got error fetching search results', error);
      if (isNewest()) runInAction(() => (this.status = 'failed'));
    }
  }

  private idOf(item: Item): ItemId {
    return this.source.itemExtractor(item).id;
  }
}

/** The items, mapped, without those that share a code with an excluded one. Items without a code all stay. */
export function trimSelectedItems<Item extends RawItem, Mapped>(
  items: Item[],
  mapper: (item: Item) => Mapped,
  excluded: Item[] = [],
): Mapped[] {
  const codes = excluded.flatMap(({ code }) => code ?? []);
  return items.filter(({ code }) => !codes.some((other) => other === code)).map((item) => mapper(item));
}
