import { extensionUrl } from '#/scheduler-v2/src/appointments/extensions';
import { logIn } from '#/testing/src/app';
import type { ServerCase } from '#/wire/src/chat';
import { type Appointment, type AppointmentStatus, VisitExtension } from '#/wire/src/visits';
import { isFirstTimeUser, mergeChatWithAppointments, type VisitChat } from '../visit-chat';
import { mapCaseToStatus } from './chat-status';
import { splitCasesByAppointmentStatus } from './split-cases';

const { CASE_STATUS, MEDICAL_CASE_ID, MEDICAL_CHAT_INTENT, PRE_VISIT_CHECK_STATUS, SF_CASE_ID, VISIT_SUMMARY } =
  VisitExtension;
const now = new Date(2030, 2, 4, 12).getTime();
const DAY = 24 * 60;
const settings = { now, checkCaseStatus: false, hidePastVisits: false };

beforeEach(() => logIn('ana'));

interface Details {
  type?: string;
  doctor?: string;
  created?: string;
  says?: Partial<Record<VisitExtension, string>>;
}

function visit(status: AppointmentStatus, minutesAhead: number, details: Details = {}): Appointment {
  const { type = 'ROUTINE', doctor, created = '2030-01-02', says = {} } = details;
  const start = new Date(now + minutesAhead * 60_000).toISOString();
  return {
    resourceType: 'Appointment',
    id: 'visit',
    participant: [],
    ...{ status, start, created },
    appointmentType: { coding: [{ code: type }] },
    extension: Object.values(VisitExtension)
      .map((path) => ({ url: extensionUrl(path), valueString: { [MEDICAL_CASE_ID]: 'case', ...says }[path] }))
      .filter(({ valueString }) => valueString),
    contained: [
      { resourceType: 'Slot', id: '1', status: 'busy', schedule: {}, start },
      { resourceType: 'Practitioner', name: [{ text: doctor }] },
    ],
  };
}

const chat = (id: string, appointments: Appointment[], fields: Partial<ServerCase> = {}): VisitChat => ({
  ...mergeChatWithAppointments({ id, ...fields }, []),
  appointments,
});
const prepared = (value: string, type = 'WALKIN') => ({ type, says: { [PRE_VISIT_CHECK_STATUS]: value } });
const earlier = { created: '2030-01-01' };
const summary = { doctor: 'Dr. Lee', says: { [VISIT_SUMMARY]: 'one' } };

test.each<[string, Appointment[], string | undefined]>([
  ['in 16 minutes', [visit('booked', 16)], 'TODAY, 12:16 PM'],
  ['in 15 minutes', [visit('booked', 15)], 'JOIN VISIT'],
  ['15 minutes ago', [visit('booked', -15)], 'JOIN VISIT'],
  ['20 minutes ago', [visit('booked', -20)], 'TIME HAS PASSED'],
  ['eight days ago', [visit('booked', -8 * DAY)], undefined],
  ['moved from now to next week', [visit('cancelled', 10, earlier), visit('booked', 7 * DAY)], 'MON MAR 11, 12:00 PM'],
  ['checked in', [visit('checked-in', 5, { doctor: 'Dr. Lee' })], 'IN WAITING ROOM'],
  ['cancelled', [visit('cancelled', DAY)], 'TUE MAR 5, 12:00 PM'],
  ['missed six days ago', [visit('noshow', -6 * DAY)], 'MISSED APPOINTMENT'],
  ['missed eight days ago', [visit('noshow', -8 * DAY)], undefined],
  ['begun', [visit('fulfilled', -5, { doctor: 'Dr. Lee' })], 'IN PROGRESS'],
  ['summarised', [visit('fulfilled', -5, summary)], undefined],
  ['on demand, to be prepared', [visit('booked', 0, prepared('Required'))], 'TODAY'],
  ['on demand, prepared', [visit('booked', 0, prepared('Completed'))], 'JOIN VISIT'],
  ['on demand, being prepared', [visit('booked', 0, prepared('Started'))], undefined],
  ['on demand, in the queue', [visit('checked-in', 0, { type: 'WALKIN' })], 'IN WAITING ROOM'],
  ['on demand, taken', [visit('checked-in', 0, { type: 'WALKIN', doctor: 'Dr. Lee' })], undefined],
  ['of an unknown type', [visit('booked', 5, { type: 'CHECKUP' })], undefined],
])('the status of a visit %s', (_, appointments, label) => {
  expect(mapCaseToStatus(chat('a', appointments), settings)?.label).toBe(label);
});

test('a visit in progress is no previous one, also after one that was summarised', () => {
  const again = chat('a', [visit('fulfilled', -DAY, summary)], { zelkmd_status: 'in_progress' });
  const { futureAppointments } = splitCasesByAppointmentStatus([again], { ...settings, hidePastVisits: false });
  expect(futureAppointments.map(({ status }) => status?.label)).toEqual(['IN PROGRESS']);
});

test('where the case’s status decides, a summary alone does not end a visit', () => {
  const statusOf = (details: Details) =>
    mapCaseToStatus(chat('a', [visit('fulfilled', -5, details)]), { now, checkCaseStatus: true })?.type;
  expect(statusOf(summary)).toBe('in_progress');
  expect(statusOf({ doctor: 'Dr. Lee', says: { [CASE_STATUS]: 'Closed' } })).toBeUndefined();
});

test.each([
  [3, 'ready_for_check_in'],
  [8, 'in_future'],
])('a follow-up in %d days is %s', (days, type) => {
  const followUp = mergeChatWithAppointments({ appointmentId: 'visit' }, [visit('booked', days * DAY)]);
  expect(mapCaseToStatus(followUp, settings)?.type).toBe(type);
});

test.each([3, 8, -1])('in %d days, the questions that were begun for a follow-up wait for their answers', (days) => {
  const appointment = visit('booked', days * DAY, { says: { [MEDICAL_CASE_ID]: '', [SF_CASE_ID]: 'sf' } });
  const begun = mergeChatWithAppointments({ id: 'a', sf_case_id: 'sf' }, [appointment]);
  expect(mapCaseToStatus(begun, settings)?.type).toBe('ready_for_check_in');
});

describe('the split', () => {
  const chats = () => [
    chat('cancelled', [visit('cancelled', -5 * DAY)]),
    chat('later', [visit('booked', 2 * DAY)]),
    chat('never booked', [], { current_stage: 'visit_intake_scheduler' }),
    chat('missed', [visit('fulfilled', -30 * DAY, earlier), visit('noshow', -2 * DAY)]),
    chat('sooner', [visit('booked', DAY)]),
    chat('written', [], { current_visit: { id: 'v', last_readable_message: { type: 'text', timestamp: now - 1 } } }),
  ];
  const split = (list: VisitChat[], hidePastVisits = false) => {
    const result = splitCasesByAppointmentStatus(list, { ...settings, hidePastVisits });
    const names = (part: typeof result.futureAppointments) =>
      part.map(({ _id, status }) => (status?.type === 'contact' ? `${_id}!` : _id)).join();
    return [names(result.futureAppointments), names(result.pastOrNoAppointments), result.anyChatsFiltered];
  };

  test('sorts both lists, and leaves out a visit that was never booked', () => {
    expect(split(chats())).toEqual(['sooner,later', 'written,missed,cancelled', false]);
  });

  const said = (type: string, unread_messages = 0, daysAgo = 8, source?: string): Partial<ServerCase> => ({
    zelkmd_status: 'closed',
    unread_messages,
    current_visit: { id: 'v', last_readable_message: { type, source, timestamp: now - daysAgo * DAY * 60_000 } },
  });

  test.each<[string, boolean, Partial<ServerCase>, Appointment[]?]>([
    ['a visit that has ended', true, said('textNote', 2), [visit('fulfilled', -DAY, summary)]],
    ['what was written after the end, read a week ago', true, said('text')],
    ['general health questions', true, { type: 'knowledge' }],
    ['a cancelled visit', true, {}, [visit('cancelled', -DAY)]],
    ['a visit that was missed lately', false, {}, [visit('noshow', -2 * DAY)]],
    ['an interview that was left halfway', false, { zelkmd_status: 'none' }],
    ['results from which nobody has gone on', false, { zelkmd_status: 'none', is_after_result: true }],
    ['an interview that was left yesterday', false, { ...said('question', 0, 1), zelkmd_status: 'none' }],
    ['an interview that was left a week ago', true, { ...said('question'), zelkmd_status: 'none' }],
    ['how the visit was', true, said('question', 1, 0, 'post_zelkmd.satisfaction_question')],
    ['what waits for a clinician', false, { zelkmd_status: 'pending' }],
    ['a question after the end', false, said('question')],
    ['a warning after the end', false, said('text', 1)],
    ['a warning after the end, read just now', false, said('text', 0, 0)],
  ])('of a teenager’s past, the parent doesn’t see what is private: %s', (_, isHidden, fields, appointments = []) => {
    expect(split([chat('a', appointments, fields)], true)).toEqual(['', isHidden ? '' : 'a', isHidden]);
  });

  test('marks the closest visit when the first preparation found has failed', () => {
    const failed = chat('failed', [visit('booked', -DAY, prepared('Failed', 'ROUTINE'))]);
    const done = chat('done', [visit('booked', 3 * DAY, prepared('Completed', 'ROUTINE'))]);
    expect(split([failed])).toEqual(['failed!', '', false]);
    expect(split([failed, done])).toEqual(['done!', 'failed', false]);
    expect(split([done, failed])).toEqual(['done', 'failed', false]);
  });
});

describe('the merge', () => {
  test.each([
    ['[{"label":"Rash"}]', 'Rash'],
    ['{not JSON', undefined],
    ['{"label":"Rash"}', undefined],
    ['[]', undefined],
    ['null', undefined],
    ['[{"label":{}}]', undefined],
  ])('reads the intents %s as the title %s', (intents, title) => {
    const pool = [visit('booked', DAY, { says: { [MEDICAL_CHAT_INTENT]: intents } })];
    expect(mergeChatWithAppointments({ appointmentId: 'visit' }, pool).title).toBe(title);
  });

  test('gives a case its own appointments alone, and the clinician of the one made last', () => {
    const says = { [MEDICAL_CASE_ID]: 'mine' };
    const pool = [
      visit('booked', DAY, { says, doctor: 'Dr. Lee' }),
      visit('cancelled', DAY, { says, ...earlier }),
      visit('cancelled', DAY, { says: { [MEDICAL_CASE_ID]: 'other' } }),
      visit('booked', DAY),
    ];
    const merge = (chief_case_id?: string) => mergeChatWithAppointments({ id: 'a', chief_case_id }, pool);
    expect(merge('mine')).toMatchObject({ appointments: pool.slice(0, 2), current_doctor: { name: 'Dr. Lee' } });
    expect(merge('other').current_doctor.name).toBe('Canceled');
    expect(merge().appointments).toEqual([]);
  });

  test.each([
    ['in_progress', 'IN PROGRESS'],
    ['closed', undefined],
  ] as const)('says nothing of a cancelled appointment once a clinician was there without it: %s', (status, label) => {
    const pool = [visit('cancelled', DAY)];
    const entry = { id: 'a', chief_case_id: 'case', zelkmd_status: status, current_doctor: { title: 'Dr. Lee' } };
    const merged = mergeChatWithAppointments(entry, pool);
    expect([merged.current_doctor.name, mapCaseToStatus(merged, settings)?.label]).toEqual(['Dr. Lee', label]);
  });

  test('names the clinician with whom somebody writes without an appointment', () => {
    const current_doctor = { title: 'Dr. Lee', pic: 'lee.svg' };
    const { current_doctor: named } = mergeChatWithAppointments({ id: 'a', current_doctor }, []);
    expect(named).toEqual({ name: 'Dr. Lee', photo: 'lee.svg' });
  });
});

test('a member is new until a visit of theirs has a summary', () => {
  expect(isFirstTimeUser([chat('a', [visit('fulfilled', -DAY)])])).toBe(true);
  expect(isFirstTimeUser([chat('a', [visit('fulfilled', -DAY, summary)])])).toBe(false);
});
