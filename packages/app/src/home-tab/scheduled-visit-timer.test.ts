import { endSession } from '#/utils/src/async/session-scope';
import { type ChatWithVisit, ScheduledVisitTimer } from './scheduled-visit-timer';

const NOW = Date.UTC(2026, 5, 1);
const MINUTE = 60_000;
const DAY = 24 * 60;

let due: string[];
let timer: ScheduledVisitTimer;

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  due = [];
  timer = new ScheduledVisitTimer((chatId) => due.push(`${chatId} at ${Math.floor((Date.now() - NOW) / MINUTE)}`));
});

afterEach(() => jest.useRealTimers());

function visit(_id: string, inMinutes: number, fields: Partial<ChatWithVisit> = {}, visitTypeReason?: string) {
  const startTime = String(NOW / 1000 + inMinutes * 60);
  return { _id, scheduled_appointment: { appointment: { startTime, visitTypeReason } }, ...fields };
}

const review = { visitSubtype: 'primary_care_health_review_visit' };

test.each<[string, ChatWithVisit[][], string[]]>([
  ['the nearest visit, a quarter of an hour ahead', [[{ _id: 'none' }, visit('b', 90), visit('a', 60)]], ['a at 45']],
  ['a visit inside its frame, at once', [[visit('a', -14)]], ['a at 0']],
  ['a coming visit behind a past one', [[visit('past', -16), visit('a', 60)]], ['a at 45']],
  ['a visit in forty days', [[visit('a', 40 * DAY)]], [`a at ${40 * DAY - 15}`]],
  ['a moved visit at its new time', [[visit('a', 60)], [visit('a', 120)]], ['a at 105']],
  ['a visit that left the list and came back', [[visit('a', 60)], [], [visit('a', 60)]], ['a at 45']],
  ['no cancelled visit', [[visit('past', -60), visit('a', 60)], [visit('past', -60)]], []],
  ['no health review', [[visit('a', 60)], [visit('a', 60, review, 'health_review')]], []],
  ['a health review of another kind', [[visit('a', 60, {}, 'health_review')]], ['a at 45']],
  ['no visit that has begun', [[visit('a', 0, { zelkmdStatus: 'in_progress', isLiveVisit: true })]], []],
])('announces %s', (_, lists, expected) => {
  for (const chats of lists) timer.follow(chats);
  jest.runAllTimers();
  expect(due).toEqual(expected);
});

test('announces a visit once, however often the list changes', () => {
  for (let round = 0; round < 2; round += 1) {
    timer.follow([visit('a', 5)]);
    jest.runAllTimers();
  }
  expect(due).toEqual(['a at 0']);
});

test.each([
  ['the tab has gone', () => timer.cancel()],
  ['a logout', endSession],
  ['the phone slept through the visit', () => jest.setSystemTime(NOW + 120 * MINUTE)],
])('announces nothing after %s', (_, happen) => {
  timer.follow([visit('a', 60)]);
  happen();
  jest.runAllTimers();
  expect(due).toEqual([]);
});
