import '#/testing/src/app';
import type { Bundle, Schedule, Slot } from '#/wire/src/visits';
import { VisitExtension } from '#/wire/src/visits';
import { extensionUrl } from '../appointments/extensions';
import { formatCheckIn, formatVisitTime } from '../appointments/visit-times';
import { findNextAvailableDay, groupBySchedule, offeredSlots, schedulesSpeaking, toDays } from './slot-calendar';

const schedule = (id: string, languages = ['en-US'], isOwn = false): Schedule => ({
  resourceType: 'Schedule',
  id,
  actor: [],
  extension: [
    ...languages.map((valueString) => ({ url: extensionUrl(VisitExtension.PRACTITIONER_LANGUAGE), valueString })),
    ...(isOwn ? [{ url: extensionUrl(VisitExtension.PATIENT_PRACTITIONER_RELATIONSHIP), valueString: 'PCP' }] : []),
  ],
});

const slot = (scheduleId: string, start: string, code = 'ROUTINE'): Slot => ({
  resourceType: 'Slot',
  id: `${scheduleId} ${start}`,
  start,
  status: 'free',
  schedule: { reference: `Schedule/${scheduleId}` },
  appointmentType: { coding: [{ code }] },
});

const daysOf = (...starts: string[]) =>
  toDays(
    starts.map((start) => slot('a', start)),
    (slots) => [{ slots }],
    new Date(),
  );

const local = (...parts: [number, number, number, number, number]) => new Date(...parts).toISOString();

test('days are those of the phone’s calendar: midnight parts them, and so does a month', () => {
  const days = daysOf(
    local(2030, 3, 5, 9, 0),
    local(2030, 2, 5, 23, 59),
    local(2030, 2, 5, 0, 0),
    local(2030, 2, 6, 0, 0),
  );
  expect(days.map(({ date, items }) => [date, items[0]?.slots.length])).toEqual([
    [local(2030, 2, 5, 0, 0), 2],
    [local(2030, 2, 6, 0, 0), 1],
    [local(2030, 3, 5, 0, 0), 1],
  ]);
});

test('check-in for a visit right after midnight opens the evening before', () => {
  const start = local(2030, 2, 5, 0, 10);
  expect([formatVisitTime(start), formatCheckIn(start)]).toEqual(['Mar 05, 12:10 AM', 'Check in from 11:55 PM']);
  expect([formatVisitTime('soon'), formatCheckIn(undefined)]).toEqual(['', '']);
});

describe('what is offered', () => {
  const schedules = [
    schedule('own', ['en-US'], true),
    schedule('both', ['en-US', 'es-US']),
    schedule('10'),
    schedule('9'),
  ];
  const slots = [
    slot('queue', local(2030, 2, 5, 8, 0), 'WALKIN'),
    slot('both', local(2030, 2, 5, 9, 0)),
    slot('10', local(2030, 2, 5, 9, 0)),
    slot('9', local(2030, 2, 5, 9, 0)),
    slot('both', 'soon'),
    slot('own', local(2030, 2, 6, 9, 0)),
  ];
  const bundle: Bundle<Slot | Schedule> = {
    resourceType: 'Bundle',
    type: 'searchset',
    entry: [...schedules, ...slots].map((resource) => ({ resource })),
  };
  const offered = (language?: string, isRescheduling = false) =>
    offeredSlots(bundle, { schedules: schedulesSpeaking(language, bundle), language, isRescheduling });

  test.each([
    ['en-US', false, 6],
    ['en-US', true, 5],
    ['es-US', false, 2],
    [undefined, false, 1],
  ])('in %s, while moving a visit: %s, there are %d slots', (language, isRescheduling, count) => {
    expect(offered(language, isRescheduling)).toHaveLength(count);
  });

  test('the member’s own clinician leads every day, also one without time', () => {
    const days = toDays(
      offered('en-US'),
      (ofDay) => groupBySchedule(ofDay, schedules, schedules[0]),
      new Date(2030, 2, 5),
    );
    const rows = days.map(({ items }) => items.map((row) => `${row.schedule?.id}: ${row.slots.length}`));
    expect(rows).toEqual([['own: 0', '9: 1', '10: 1', 'both: 1'], ['own: 1']]);
    const selected = { date: days[0]!.date, index: 0 };
    expect(findNextAvailableDay('own', days, selected)?.index).toBe(1);
    expect(findNextAvailableDay('both', days, { date: '', index: 1 })?.index).toBe(0);
  });

  test('a clinician’s times stand in their order, however the service lists them', () => {
    const starts = [14, 9, 11].map((hour) => local(2030, 2, 5, hour, 30));
    const [row] = groupBySchedule(
      starts.map((start) => slot('both', start)),
      schedules,
      undefined,
    );
    expect(row?.slots.map(({ start }) => start)).toEqual([starts[1], starts[2], starts[0]]);
  });
});
