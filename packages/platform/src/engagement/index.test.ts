/*
 * Checks which replies to a card refresh are shown, by holding back the answer of `fetch` until
 * the test gives it. Replies can thus come in another order than their requests, or after a
 * logout.
 */
import { buildConfiguration } from '#/platform/src/configuration';
import { engagement } from './index';

const nextTurn = () => new Promise((resolve) => setImmediate(resolve));
const shownIds = async () => (await engagement.getContentCards()).map(({ id }) => id);

/** Starts a refresh, and returns the function that answers it. */
async function refresh(): Promise<(cards: unknown) => Promise<unknown>> {
  // Does nothing until the card request is made; each refresh has its own, so two can wait at
  // once.
  let reply = (_: Response) => {};
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    // Whatever else is sent, such as the collected events, succeeds at once with an empty reply.
    if (!String(address).endsWith('/content-cards')) return new Response();
    return new Promise((resolve) => {
      reply = resolve;
    });
  });
  engagement.refreshContentCards();
  // The refresh flushes before it fetches. Its request must have been made before the next refresh
  // replaces the mock, or both would share one reply.
  await nextTurn();
  return (cards) => {
    reply(Response.json(cards));
    return nextTurn();
  };
}

beforeEach(() => {
  // Without an address a refresh returns before it asks for anything.
  Object.assign(buildConfiguration, { ZELK_ANALYTICS_URL: 'https://example.com' });
  // The module keeps its cards between tests; this empties them and outdates replies that are
  // still awaited.
  engagement.forgetUser();
});
afterEach(() => jest.restoreAllMocks());

test('a slow reply does not bring a dismissed card back', async () => {
  const answerFirst = await refresh();
  const answerSecond = await refresh();
  await answerSecond([{ id: 'kept' }]);
  // This is refresh 1, and 2 has been shown: as 1 is not above 2, the reply is dropped.
  await answerFirst([{ id: 'kept' }, { id: 'dismissed' }]);
  expect(await shownIds()).toEqual(['kept']);
});

test('cards that were asked for before a logout are not shown after it', async () => {
  const answer = await refresh();
  engagement.forgetUser();
  await answer([{ id: 'former' }]);
  expect(await shownIds()).toEqual([]);
});

test('an unreadable card costs only itself', async () => {
  const answer = await refresh();
  await answer([null, { title: 'No id' }, { id: 'sound' }]);
  expect(await shownIds()).toEqual(['sound']);
});
