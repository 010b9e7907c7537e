import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Themed } from '../test/themed';
import type { ComponentWithActivityProps } from './use-activity';
import { withActivity } from './with-activity';
import { type AsyncSearchProps, withAsyncSearch } from './with-async-search';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const isBusy = () => screen.queryByTestId('activity') !== null;

test('the overlay shows only for work that takes longer than half a second', async () => {
  let activity: ComponentWithActivityProps | undefined;
  const Screen = withActivity((props: ComponentWithActivityProps) => {
    activity = props;
    return null;
  });
  render(<Screen />, { wrapper: Themed });

  activity?.showActivity();
  await pass(400);
  activity?.hideActivity();
  // The time that other work took doesn't count.
  activity?.showActivity();
  await pass(400);
  expect(isBusy()).toBe(false);
  activity?.hideActivity();
  await pass(600);
  expect(isBusy()).toBe(false);

  activity?.showActivity({ activityText: 'Saving your answers' });
  await pass(500);
  expect(screen.getByText('Saving your answers')).toBeTruthy();
  act(() => activity?.hideActivity());
  expect(isBusy()).toBe(false);
});

const Results = withAsyncSearch(
  ({ query, results, noResults }: AsyncSearchProps<string[]>) => (
    <Text testID="results">{JSON.stringify({ query, results, noResults })}</Text>
  ),
  { retunEmptyListOnEmptyQuery: true },
);
const shown = () => JSON.parse(String(screen.getByTestId('results').children[0]));

test('a search waits for a pause in typing and keeps only the newest answer', async () => {
  const answers = new Map<string, (results: string[]) => void>();
  const search = jest.fn((query: string) => new Promise((resolve) => answers.set(query, resolve)));
  const { rerender } = render(<Results query="" search={search} />, { wrapper: Themed });
  await pass(250);
  expect(shown()).toEqual({ query: '', results: [], noResults: true });
  const type = (query: string) => rerender(<Results query={query} search={search} />);

  type('c');
  await pass(200);
  type('co-ugh!');
  await pass(250);
  type('cold');
  await pass(250);
  expect(search.mock.calls.map(([query]) => query)).toEqual(['cough', 'cold']);

  answers.get('cough')?.(['Cough']);
  await pass(500);
  expect(shown()).toMatchObject({ query: 'cold', results: [] });
  expect(isBusy()).toBe(true);
  answers.get('cold')?.([]);
  await pass(0);
  expect(shown()).toEqual({ query: 'cold', results: [], noResults: 'cold' });
  expect(isBusy()).toBe(false);

  type('  ');
  await pass(250);
  expect(shown()).toEqual({ query: '', results: [], noResults: true });
});

test('a failed search leaves the results of the one before', async () => {
  const search = jest.fn().mockResolvedValueOnce(['Cough']).mockRejectedValueOnce(new Error('offline'));
  const { rerender } = render(<Results query="cough" search={search} />, { wrapper: Themed });
  await pass(250);
  rerender(<Results query="coughs" search={search} />);
  await pass(1000);
  expect(shown()).toEqual({ query: 'coughs', results: ['Cough'], noResults: false });
  expect(isBusy()).toBe(false);
});
