import { extensionUrl } from '#/scheduler-v2/src/appointments/extensions';
import type { PatientCarePlan } from '#/wire/src/care-plan';
import { type Appointment, VisitExtension } from '#/wire/src/visits';
import {
  determineWidgetState,
  findDisplayRecord,
  getSortedFollowUpRecords,
  isConciergeOffered,
} from './follow-up-rules';

const NOW = new Date(2026, 5, 15, 12);

/** Each record is a due date and, where it has a reason, its intent. */
function planOf(...records: Array<[date: string | undefined, intentId?: string]>): PatientCarePlan {
  const cases = records.map(([medicalProblemFollowupDate, intentId]) => ({
    caseId: medicalProblemFollowupDate ?? 'undated',
    medicalProblemFollowupDate,
    followUpReasonV2: intentId ? [{ intentId }] : [],
  }));
  return { cases: { total: cases.length, records: cases } };
}

function visit(intentId: string, end: Date): { resource: Appointment } {
  const extension = [{ url: extensionUrl(VisitExtension.MEDICAL_CHAT_INTENT_ID), valueString: intentId }];
  return {
    resource: {
      resourceType: 'Appointment',
      id: 'visit',
      status: 'booked',
      participant: [],
      end: end.toISOString(),
      extension,
    },
  };
}

test('upcoming follow-ups come earliest first, then past ones latest first, and unreadable ones not at all', () => {
  const plan = planOf(['2026-05-01'], ['2026-08-01'], ['soon'], ['2026-06-14'], [undefined], ['2026-06-15']);
  expect(getSortedFollowUpRecords(plan, NOW).map(({ caseId }) => caseId)).toEqual([
    '2026-06-15',
    'undated',
    '2026-08-01',
    '2026-06-14',
    '2026-05-01',
  ]);
  expect(getSortedFollowUpRecords({}, NOW)).toEqual([]);
});

test('the date counts in either of its spellings', () => {
  const record = { caseId: 'a', medicalProblemFollowUpDate: '2026-06-20', followUpReasonV2: [{ intentId: 'a' }] };
  const plan = { cases: { total: 1, records: [record] } };
  expect(findDisplayRecord(plan, undefined, NOW)?.dueDate).toEqual(new Date(2026, 5, 20));
});

// Many countries change their clocks within these windows.
test.each([
  [new Date(2026, 2, 5, 23, 59), 'scheduleNotAvailable'],
  [new Date(2026, 2, 6), 'scheduleAvailable'],
  [new Date(2026, 3, 18, 23, 59), 'scheduleAvailable'],
  [new Date(2026, 3, 19), 'hidden'],
])('on %s a follow-up due on 20 March is %s', (now, state) => {
  expect(determineWidgetState(new Date(2026, 2, 20), now)).toBe(state);
});

test.each([
  ['exactly 14 days before', visit('a', new Date(2026, 5, 6)), 'a'],
  ['13 days before', visit('a', new Date(2026, 5, 7)), undefined],
  ['29 days after', visit('a', new Date(2026, 6, 19)), undefined],
  ['exactly 30 days after', visit('a', new Date(2026, 6, 20)), 'a'],
  ['on the day, for another reason', visit('b', new Date(2026, 5, 20)), 'a'],
])('only a visit for its reason near its date books a follow-up: %s', (_, entry, intentId) => {
  expect(findDisplayRecord(planOf(['2026-06-20', 'a']), [entry], NOW)?.intentId).toBe(intentId);
});

test('a follow-up without a reason and a booked one give way to the next', () => {
  const plan = planOf(['2026-05-06', 'lapsed'], ['2026-06-16'], ['2026-06-05', 'recent']);
  expect(findDisplayRecord(plan, undefined, NOW)?.intentId).toBe('recent');
  expect(findDisplayRecord(plan, [visit('recent', NOW)], NOW)?.intentId).toBe('lapsed');
});

test.each([
  ['no follow-up', {}, true],
  ['one that is 29 days overdue', planOf(['2026-05-17']), true],
  ['one that is 31 days overdue', planOf(['2026-05-15'], [undefined]), false],
  ['a lapsed and a future one', planOf(['2026-09-01'], ['2026-01-01']), true],
  ['an unreadable date', planOf(['soon']), false],
])('the concierge, for a member with %s', (_, plan, isOffered) => {
  expect(isConciergeOffered(plan, NOW)).toBe(isOffered);
});
