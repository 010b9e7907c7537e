import { settleOnce } from '#/utils/src/async/settle-once';
import { GenericSearchModel, trimSelectedItems } from './generic-search-model';
import { toRows } from './result-rows';

interface Item {
  id: string;
  code?: string;
  hideInAZList?: boolean;
}

const itemExtractor = ({ id }: Item) => ({ id, title: id });
const items = (...ids: string[]): Item[] => ids.map((id) => ({ id }));

function searchWith(settings: { pageSize?: number; accessoryBarModeEnabled?: boolean } = {}) {
  const requests: Array<{ query: string; offset: number } & ReturnType<typeof settleOnce<Item[]>>> = [];
  const model = new GenericSearchModel<Item>({
    ...settings,
    itemExtractor,
    fetchResults: (query, offset) => {
      const reply = settleOnce<Item[]>();
      requests.push({ query, offset, ...reply });
      return reply.promise;
    },
  });
  const answer = async (index: number, found: Item[] | Error) => {
    if (found instanceof Error) requests[index]?.reject(found);
    else requests[index]?.resolve(found);
    await jest.advanceTimersByTimeAsync(0);
  };
  model.search();
  return { model, requests, answer };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('typing searches once it pauses, and a late answer replaces no newer one', async () => {
  const { model, requests, answer } = searchWith();
  model.setQuery('a');
  model.setQuery('as');
  jest.advanceTimersByTime(250);
  await answer(1, items('asthma'));
  await answer(0, items('everything'));
  expect(requests.map(({ query }) => query)).toEqual(['', 'as']);
  expect(model.results).toEqual(items('asthma'));
});

test('typing in the list from A to Z searches in it', () => {
  const { model, requests } = searchWith();
  model.setAZMode(true);
  model.setQuery('cough');
  jest.advanceTimersByTime(250);
  expect([model.isAZMode, requests.at(-1)?.query]).toEqual([false, 'cough']);
});

test('pages are fetched one at a time, until one is short', async () => {
  const { model, requests, answer } = searchWith({ pageSize: 2 });
  await answer(0, items('a', 'b'));
  model.loadMore();
  model.loadMore();
  await answer(1, items('c'));
  model.loadMore();
  expect(requests.map(({ offset }) => offset)).toEqual([0, 2]);
  expect(model.results).toEqual(items('a', 'b', 'c'));
});

test('after a failed search the old results stay, and get no page of the new query', async () => {
  const { model, requests, answer } = searchWith({ pageSize: 2 });
  await answer(0, items('a', 'b'));
  model.setQuery('x');
  jest.advanceTimersByTime(250);
  await answer(1, new Error('offline'));
  model.loadMore();
  expect([model.results, requests.length]).toEqual([items('a', 'b'), 2]);
});

test('with the accessory bar a pick empties the results and searches no more; a second pick takes it back', async () => {
  const { model, requests, answer } = searchWith({ accessoryBarModeEnabled: true });
  model.setQuery('a');
  for (const item of items('a', 'b', 'a', 'a')) model.toggle(item);
  jest.advanceTimersByTime(250);
  await answer(0, items('late'));
  expect([model.selectedIds, model.query, model.results, requests.length]).toEqual([['b', 'a'], '', [], 1]);
});

test('an excluded item without a code takes no other with it', () => {
  const selection: Item[] = [{ id: 'saved', code: '1' }, { id: 'typed' }];
  expect(trimSelectedItems(selection, ({ id }) => id, [{ id: 'x', code: '1' }, { id: 'y' }])).toEqual(['typed']);
});

test('the A-Z mode sorts under letters, without what is hidden or was chosen before', () => {
  const results = [...items('banana', 'Apple', 'apricot', 'Ámbar', 'cherry'), { id: 'other', hideInAZList: true }];
  const rows = toRows(results, {
    itemExtractor,
    selectedIds: [],
    initiallySelectedIds: ['cherry'],
    renderSortedOptions: true,
  });
  expect(rows.map((row) => row.delimiterTitle ?? row.view.title).join()).toBe('A,Ámbar,Apple,apricot,B,banana');
});
