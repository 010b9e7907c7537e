import type { ChatStartRecord, ServerCase } from '#/wire/src/chat';
import type { Appointment, CaseTimeslot, Slot } from '#/wire/src/visits';
import { chats } from '../chats/chat';
import { visitOf } from '../clinician/visit';
import { clock } from '../core/clock';
import { resetAll } from '../core/seeded';
import { send } from '../core/test-client';
import { openQuestion, recall } from '../interviews/interviewer';
import { sittingOf } from '../interviews/sitting';
import { issuePair } from '../people/tokens';
import { appointmentOf } from './appointments';

const APPOINTMENTS = '/patient/intake/v1/appointments';

let ana = '';
let ben = '';

beforeEach(async () => {
  resetAll();
  ana = await logIn('ana');
  ben = await logIn('ben');
});

async function logIn(id: string): Promise<string> {
  return `Bearer ${(await issuePair(id, 'drelm_app', 'main')).access_token}`;
}

async function freeSlots(from: string, to: string): Promise<Slot[]> {
  const period = `periodStart=${from}&periodEnd=${to}`;
  const { reply } = await send(`GET /patient/intake/v1/slots?reason=acute&state=MA&${period}`, { token: ben });
  const resources: Slot[] = reply.entry.map(({ resource }: { resource: Slot }) => resource);
  return resources.filter(
    ({ resourceType, schedule }) => resourceType === 'Slot' && schedule.reference !== 'Schedule/queue',
  );
}

const startsOfPatel = (slots: Slot[]) =>
  slots.flatMap(({ start, schedule }) => (schedule.reference === 'Schedule/patel' ? start : []));

const book = (token: string, slot: Slot | undefined) =>
  send(`POST ${APPOINTMENTS}`, { token, body: { contained: [slot] } });

test('clinicians begin at nine by the clinic’s clock, before and after daylight saving begins', async () => {
  const [friday] = startsOfPatel(await freeSlots('2030-03-08T05:00:00Z', '2030-03-09T04:59:59Z'));
  const [monday] = startsOfPatel(await freeSlots('2030-03-11T04:00:00Z', '2030-03-12T03:59:59Z'));
  expect([friday, monday]).toEqual(['2030-03-08T14:00:00.000Z', '2030-03-11T13:00:00.000Z']);
});

test('a slot is booked once; a moved visit and a cancelled one free theirs', async () => {
  const day = ['2030-01-07T05:00:00Z', '2030-01-08T04:59:59Z'] as const;
  const [first, second] = await freeSlots(...day);
  const isFree = async (slot: Slot | undefined) => (await freeSlots(...day)).some(({ id }) => id === slot?.id);

  const { reply: booked } = await book(ana, first);
  expect((await book(ben, first)).status).toBe(409);
  expect(await isFree(first)).toBe(false);

  const body = { contained: [second] };
  clock.advance(60_000);
  const { reply: moved } = await send(`POST ${APPOINTMENTS}/${booked.id}/reschedule`, { token: ana, body });
  // Of a chat's visits the app shows the one that was created last.
  expect([moved.id !== booked.id, moved.created > booked.created]).toEqual([true, true]);
  expect([await isFree(first), await isFree(second)]).toEqual([true, false]);

  await send(`PATCH ${APPOINTMENTS}/${moved.id}`, { token: ana, body: { status: 'cancelled' } });
  expect(await isFree(second)).toBe(true);
});

test('a visit that can’t be moved stays where it was', async () => {
  const [first, second] = await freeSlots('2030-01-07T05:00:00Z', '2030-01-08T04:59:59Z');
  const { reply: booked } = await book(ana, first);
  await book(ben, second);
  const move = await send(`POST ${APPOINTMENTS}/${booked.id}/reschedule`, {
    token: ana,
    body: { contained: [second] },
  });
  expect(move.status).toBe(409);
  expect((await send(`GET ${APPOINTMENTS}/${booked.id}`, { token: ana })).reply.status).toBe('booked');
});

test('a follow-up, whose case has no chat yet, can be moved and cancelled', async () => {
  const [slot] = await freeSlots('2030-01-07T05:00:00Z', '2030-01-08T04:59:59Z');
  const followUp = `${APPOINTMENTS}/appointment-follow-up`;
  const { extension } = (await send(`GET ${followUp}`, { token: ana })).reply;
  const move = await send(`POST ${followUp}/reschedule`, { token: ana, body: { contained: [slot], extension } });
  expect(move.status).toBe(200);
  const body = { status: 'cancelled', extension };
  expect((await send(`PATCH ${APPOINTMENTS}/${move.reply.id}`, { token: ana, body })).reply.status).toBe('cancelled');
  // Nobody else books for that case.
  const stolen = await send(`POST ${APPOINTMENTS}`, { token: ben, body: { contained: [slot], extension } });
  expect(stolen.status).toBe(404);
});

test('a follow-up is the visit of the chat that prepares it once its questions are answered', async () => {
  const [slot] = await freeSlots('2030-01-07T05:00:00Z', '2030-01-08T04:59:59Z');
  const prepare = async (appointment_id: string): Promise<ChatStartRecord> => {
    const selected_intents = [{ id: '4' }];
    const body = { type: 'intake', subject: 'intake', member_id: 'ana-member', selected_intents, appointment_id };
    return (await send('POST /main/api/v2/chats', { token: ana, body })).reply;
  };
  const followUps = async () => {
    const { reply } = await send(`GET ${APPOINTMENTS}?follow-up=true&status=booked`, { token: ana });
    return reply.entry?.map(({ resource }: { resource: Appointment }) => resource.id) ?? [];
  };
  const { id } = await prepare('appointment-follow-up');
  expect(await followUps()).toEqual(['appointment-follow-up']);

  // Whoever left halfway goes on in the same chat, also when the visit has been moved.
  const move = `POST ${APPOINTMENTS}/appointment-follow-up/reschedule`;
  const { reply: moved } = await send(move, { token: ana, body: { contained: [slot] } });
  for (const value of ['ana-member', 'now']) {
    const begun = await prepare(moved.id);
    expect([begun.id, await followUps()]).toEqual([id, [moved.id]]);
    const question_info = { question_id: begun.visits?.[0]?.messages?.at(-1)?._id };
    await send(`POST /main/api/v2/chats/${id}/messages`, { token: ana, body: { data: { value }, question_info } });
  }
  expect(await followUps()).toEqual([]);
  const cases: ServerCase[] = (await send('GET /main/api/v2/homepage', { token: ana })).reply.cases;
  const listed = cases.find((one) => one.id === id);
  expect(Number(listed?.scheduled_appointment?.appointment?.startTime)).toBe(Date.parse(moved.start) / 1000);
  // It doesn't begin before.
  const chat = chats.current.find((one) => one.id === id)!;
  expect(visitOf(chat).phase).toBe('booked');
});

test('primary care moves a visit to another clinician at the same time', async () => {
  const path = '/patient/patient/v1/cases/case-visit-next-week';
  const times: CaseTimeslot[] = (await send(`GET ${path}/timeslots`, { token: ana })).reply.slots.ctm;
  const pair = times.filter(({ startTime }, index) =>
    [index - 1, index + 1].some((neighbour) => times[neighbour]?.startTime === startTime),
  );
  for (const body of pair.slice(0, 2)) {
    await send(`POST ${path}/appointment`, { token: ana, body });
    const { reply } = await send(`GET ${APPOINTMENTS}?caseId=case-visit-next-week&status=booked`, { token: ana });
    const clinicians = reply.entry.map(({ resource }: { resource: Appointment }) => resource.contained?.[1]?.id);
    expect(clinicians).toEqual([body.resourceId]);
  }
  expect(pair.length).toBeGreaterThan(1);
});

/** Nobody can check in earlier. */
const startNow = (id: string) =>
  Object.assign(appointmentOf('ana', id).record, { start: new Date(clock.now()).toISOString() });

test('whoever checks in waits until the clinician comes', async () => {
  clock.stop();
  const visit = 'appointment-chat-visit-today';
  const checkIn = `POST /main/api/v2/appointment_scheduler/${visit}/intake-check-in`;
  const body = { case_id: 'case-visit-today' };
  expect((await send(checkIn, { token: ana, body })).reply.title.value).toBe('It’s too early to check in');
  startNow(visit);
  expect((await send(checkIn, { token: ana, body })).reply.chat_id).toBe('chat-visit-today');
  const status = async () => (await send(`GET ${APPOINTMENTS}/${visit}`, { token: ana })).reply.status;
  expect(await status()).toBe('checked-in');
  clock.advance(60_000);
  expect(await status()).toBe('fulfilled');
  expect((await send(checkIn, { token: ana, body })).reply.title.value).toBe('This visit can’t be joined');
});

test('whoever joins has answered how they want to be seen, once, whether or not the app tells it afterwards', async () => {
  const intake = { type: 'intake', subject: 'intake', member_id: 'ana-member', selected_intents: [{ id: '101' }] };
  const begun: ChatStartRecord = (await send('POST /main/api/v2/chats', { token: ana, body: intake })).reply;
  const chat = chats.current.find(({ id }) => id === begun.id)!;
  const answer = async (value: unknown, question_id = chat.messages.at(-1)?._id) => {
    const body = { data: { value }, question_info: { question_id } };
    return (await send(`POST /main/api/v2/chats/${chat.id}/messages`, { token: ana, body })).reply;
  };
  await answer('ana-member');
  for (
    let open = openQuestion(sittingOf(chat)!);
    open?.step.id !== 'visit_time';
    open = openQuestion(sittingOf(chat)!)
  ) {
    await answer(open?.step.question.samples(recall(sittingOf(chat)!)).map(({ data }) => Object(data).value)[0]);
  }
  const question = chat.messages.at(-1)?._id;
  const answers = () => chat.messages.filter(({ question_info }) => question_info?.question_id === question);

  const [slot] = await freeSlots('2030-01-07T05:00:00Z', '2030-01-08T04:59:59Z');
  const { reply: visit } = await book(ana, slot);
  startNow(visit.id);
  const body = { case_id: chat.caseId };
  await send(`POST /main/api/v2/appointment_scheduler/${visit.id}/intake-check-in`, { token: ana, body });
  expect(answers()).toHaveLength(1);
  expect((await answer(null, question)).response._id).toBe(answers()[0]?._id);
  expect(answers()).toHaveLength(1);
});
