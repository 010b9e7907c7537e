import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import '#/testing/src/app';
import { endSession } from '#/utils/src/async/session-scope';
import { refreshCardsAfterFocus } from './refresh-cards-after-focus';

afterEach(() => jest.useRealTimers());

/** The seconds of the next 100 at which cards are asked for. */
function refreshTimes(start: () => void): number[] {
  jest.useFakeTimers({ now: 0 });
  const times: number[] = [];
  const refresh = jest.spyOn(Container.getInstance(Ids.Appboy), 'refreshContentCards');
  refresh.mockImplementation(() => void times.push(Date.now() / 1000));
  start();
  jest.advanceTimersByTime(100_000);
  refresh.mockRestore();
  return times;
}

test.each([
  [{ everyNSeconds: 10, startAfterNSeconds: 30, stopAfterNSeconds: 60 }, [40, 50, 60]],
  [{ everyNSeconds: 40 }, [40, 80]],
  [{ everyNSeconds: 0, stopAfterNSeconds: 0 }, []],
  [null, []],
])('with %j cards are refreshed at %j', (settings, times) => {
  expect(refreshTimes(() => refreshCardsAfterFocus(settings))).toEqual(times);
});

test('a running timer keeps its settings, and a logout ends it', () => {
  const times = refreshTimes(() => {
    refreshCardsAfterFocus({ everyNSeconds: 20 });
    refreshCardsAfterFocus({ everyNSeconds: 5 });
    setTimeout(endSession, 50_000);
  });
  expect(times).toEqual([20, 40]);
});
