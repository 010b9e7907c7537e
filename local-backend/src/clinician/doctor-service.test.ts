/*
 * Plays whole visits on a stopped clock, from the first button to the survey. The tests act as the
 * member through posted answers and footer actions, or as somebody who types in the clinician's
 * place, then advance the clock so that planned replies fall due. What they check is mostly the
 * texts said so far, the footer's state and the chat's status. All share one chat, which is made
 * anew before each test.
 */
import type { AnswerBody } from '#/wire/src/chat';
import { carePlanOfCase } from '../care-plan/care-plans';
import { referTo } from '../care-plan/orders';
import { addMessage, type Chat, chats } from '../chats/chat';
import { say } from '../chats/say';
import { MADE_UP_PEOPLE } from '../chats/who-writes';
import { clock } from '../core/clock';
import { resetAll } from '../core/seeded';
import { answerChat } from '../dialogue/answer-chat';
import { newChat } from '../dialogue/create-chat';
import { wallets } from '../payments/wallets';
import { accountById } from '../people/accounts';
import { IN_DANGER, WHO_HELPS } from '../safety/dangers';
import '../services';
import { inSpanish } from '../spanish/in-spanish';
import { mapTexts } from '../spanish/map-texts';
import { appointments } from '../visits/appointments';
import { bookCaseVisit, cancelCaseVisit, freeTimes } from '../visits/case-visits';
import { cancelVisit, checkInToVisit, joinQueue } from '../visits/visit-course';
import { GOODBYE } from './answers/topics';
import { careOf } from './care-of';
import { checkInToChat } from './check-in';
import { endVisit, takeAction, writeAsTyped } from './doctor-service';
import { footerOf } from './footers';
import * as lines from './lines';
import { sendables } from './sendables';
import { takeCase, visitOf } from './visit';

/**
 * In milliseconds: enough here for a clinician to join after 'chat_now', or to answer a burst of
 * messages.
 */
const A_WHILE = 5000;

let chat: Chat;

beforeEach(() => {
  // The data is reset before the chat is made from it, and the clock stands still from then on, so
  // a planned reply comes only when a test advances it.
  resetAll();
  clock.stop();
  chat = newChat(accountById('ana')!, { type: 'anamnestic' });
  takeCase(chat);
});

/**
 * Reads the shared chat at the time of the call, so a test that puts another chat in its place can
 * go on using these helpers.
 */
const post = (body: Partial<AnswerBody>) => answerChat(accountById('ana')!, chat, body);
const write = (text = 'Hello') => post({ type: 'text', source: 'virtual_doctor', data: { text } });
const OFFER = 'I can answer these:';
const GREETING = 'Hello Ana, I’m Dr. Patel. I’ve read your answers.';
/**
 * Answers the newest question, whichever it is. Without one in the chat it throws, which fails the
 * test.
 */
const press = (value: string) => {
  const { _id: question_id = '' } = chat.messages.findLast(({ type }) => type === 'question')!;
  return post({ type: 'answer', data: { value }, question_info: { question_id } });
};
/**
 * The member's own messages have no provider_type and are left out, so the lists below hold one
 * side of the talk only.
 */
const said = () => chat.messages.filter(({ provider_type }) => provider_type).map(({ data }) => data?.text);
const state = () => footerOf(chat).state;

function seeClinician(): void {
  takeAction(chat, { key: 'chat_now' });
  clock.advance(A_WHILE);
}

test('the clinician joins, answers each burst of messages once, ends the visit after a goodbye and asks how it was', () => {
  expect(state()).toBe('triage_menu');
  takeAction(chat, { key: 'chat_now' });
  expect(state()).toBe('waiting_room_no_input_footer');
  clock.advance(A_WHILE);
  expect(state()).toBe('async_input_footer');
  // Both messages of a pass are sent before the clock moves, so they make one burst with one
  // reply. The first burst asks for something and gets WHO_HELPS; the second is only a greeting
  // and thanks and gets KIND_REPLY.
  for (const text of ['My throat hurts', 'Thank you']) {
    write('Hello');
    write(text);
    clock.advance(A_WHILE);
  }
  press(GOODBYE);
  clock.advance(60_000);
  const offer = [WHO_HELPS, OFFER];
  expect(said()).toEqual([
    GREETING,
    expect.stringContaining('I can’t tell from here'),
    ...offer,
    lines.KIND_REPLY,
    lines.script.goodbye.adult,
  ]);
  // Shortly after its end a visit can still be taken up again by writing; ten minutes later that
  // is refused.
  clock.advance(10 * 60_000);
  expect(write).toThrow();

  // The last message is the question how it was. Its answer ends up in the visit's survey, and the
  // footer goes back to the menu.
  const question = chat.messages.at(-1)!;
  const question_info = { question_id: question._id!, question_source: question.source };
  post({ type: 'answer', data: { value: 'okay' }, question_info });
  expect([state(), visitOf(chat).survey]).toEqual(['triage_menu', { satisfaction: 'okay' }]);
});

test('a note says that they are made up before the first words of people, and where each visit begins', () => {
  // Gives the text that follows each note, so the result shows both how many notes there are and
  // where they stand.
  const notes = ({ messages }: Chat) =>
    messages.flatMap(({ data }, index) => (data?.text === MADE_UP_PEOPLE ? messages[index + 1]?.data?.text : []));
  takeAction(chat, { key: 'leave_message' });
  write('Do I need an antibiotic?');
  clock.advance(2 * A_WHILE);
  // The left message has brought a clinician by now. Ending that visit and asking for another
  // gives a second 'joined', and so a third note.
  endVisit(chat);
  seeClinician();
  const joined = 'Dr. Nina Patel joined at {{localTime}}';
  expect(notes(chat)).toEqual([WHO_HELPS, joined, joined]);

  const played = newChat(accountById('ana')!, { type: 'anamnestic' });
  for (const text of ['Hello.', 'How are you?']) writeAsTyped(played, text);
  expect(notes(played)).toEqual(['Hello.']);
  // The chats in the store in which a provider has spoken must have exactly one note each.
  const spoken = chats.current.filter(({ messages }) => messages.some(({ provider_type }) => provider_type));
  expect(spoken.map((one) => notes(one).length)).toEqual(spoken.map(() => 1));
});

test('whose visit was cancelled before its chat was opened waits for nobody there', () => {
  const booked = chats.current.filter(({ visitAt }) => visitAt);
  booked.forEach(cancelCaseVisit);
  // The set shrinks equal states to one. It would be empty, and the test fail, if no chat had been
  // booked.
  expect(new Set(booked.map((one) => footerOf(one).state))).toEqual(new Set(['triage_menu']));
});

test('a check-in counts for its own visit, at its own time', () => {
  // visitAt counts in seconds while the clock gives milliseconds, so ten minutes ahead is now /
  // 1000 + 600.
  const minutes = (count: number) => clock.now() / 1000 + count * 60;
  chat.visitAt = minutes(60);
  expect(() => checkInToChat(chat)).toThrow();
  // The frame is 15 minutes either way: 60 ahead and 20 past are refused, 10 ahead is accepted.
  // The copy leaves the chat itself as it was.
  expect(() => checkInToChat({ ...chat, visitAt: minutes(-20) })).toThrow();
  expect(footerOf(chat).triage_menu?.check_in).toBe(false);
  chat.visitAt = minutes(10);
  expect(footerOf(chat).triage_menu?.check_in).toBe(true);
  checkInToChat(chat);
  // Still within the time, so this refusal comes from isCheckedIn.
  expect(() => checkInToChat(chat)).toThrow();
});

test('whose visit is cancelled while they wait for it can have another', () => {
  const visit = appointments.current.find(({ record }) => record.id === 'appointment-chat-visit-today')!;
  const booked = chats.current.find(({ id }) => id === 'chat-visit-today')!;
  visit.record.start = new Date(clock.now()).toISOString();
  checkInToVisit(visit, booked);
  expect(footerOf(booked).state).toBe('waiting_room_no_input_footer');
  cancelVisit(visit);
  // The same minute lets the booked clinician join in the test on who signs orders; here it must
  // bring nobody.
  clock.advance(60_000);
  expect(footerOf(booked).state).toBe('triage_menu');
});

test('a visit that is started days before its time takes place then, with whoever was booked and what was found', () => {
  // Gives the chat a likely condition, without which careOf couldn't come to 'known' at the end.
  addMessage(chat, say({ type: 'results', data: { value: [{ id: 'common_cold', prob: 1 }] } }));
  // The last of this clinician's free times, so that the visit still lies ahead after four days
  // have gone by.
  const time = freeTimes(chat).slots?.ctm?.findLast(({ resourceId }) => resourceId === 'chen');
  bookCaseVisit(chat, { ...time });
  const visit = appointments.current.at(-1)?.record;
  clock.advance(4 * 24 * 60 * 60_000);
  // Noted before the visit is started. The record's start must move from the booked time to this
  // one.
  const start = new Date(clock.now()).toISOString();
  takeAction(chat, { key: 'live_visit' });
  clock.advance(A_WHILE);
  expect(visit).toMatchObject({ status: 'fulfilled', start });
  expect([chat.doctor?.title, careOf(chat)]).toEqual(['Dr. Amy Chen', 'known']);
});

test('a visit in the queue names no clinician until one has taken it', () => {
  joinQueue(chat);
  const visit = appointments.current.at(-1)!;
  // A function, because the record changes between the two looks at it: the practitioner is added
  // only when somebody takes the visit.
  const kinds = () => visit.record.contained?.map(({ resourceType }) => resourceType);
  checkInToVisit(visit, chat);
  expect(kinds()).toEqual(['Slot']);
  clock.advance(60_000);
  expect(kinds()).toEqual(['Slot', 'Practitioner']);
});

test('whoever was booked joins, and signs what she orders', () => {
  const visit = appointments.current.find(({ record }) => record.id === 'appointment-chat-visit-today')!;
  const booked = chats.current.find(({ id }) => id === 'chat-visit-today')!;
  // Books somebody other than the Dr. Patel who greets in the other tests, so that the name on the
  // referral shows whom it was taken from.
  Object.assign(visit, { clinicianId: 'chen' });
  visit.record.start = new Date(clock.now()).toISOString();
  checkInToVisit(visit, booked);
  clock.advance(60_000);
  expect(booked.messages.map(({ data }) => data?.text)).toContain(lines.IN_WRITING);
  referTo(booked, 'Neurologist', '');
  const [referral] = carePlanOfCase(booked.caseId)?.referrals ?? [];
  expect([booked.doctor?.title, referral?.by]).toEqual(['Dr. Amy Chen', 'Dr. Amy Chen']);
});

test('to a parent she speaks of the child', () => {
  // Set before she joins, as the greeting is worded when the talk begins.
  chat.memberId = 'leo';
  seeClinician();
  expect(said()[0]).toBe('Hello Ana, I’m Dr. Patel. I’ve read your answers about Leo.');
});

test('a child’s profile is asked for as a child’s', () => {
  chat.memberId = 'leo';
  // The first message is skipped; the second is the card with the items.
  const [, card] = sendables.find(({ name }) => name === 'profile-review')!.say(chat);
  const ids = Object(card?.data).items.map(({ id }: { id: string }) => id);
  const weight = Object(card?.data).items.find(({ id }: { id: string }) => id === 'weight');
  expect([ids.includes('smoking'), weight.defaultValue.value < 100]).toEqual([false, true]);
});

test('what somebody writes in her place arrives as it was written', () => {
  chat.memberId = 'leo';
  // The chat is about a child and the message goes through the Spanish translation, yet the typed
  // words must come out unchanged.
  const text = 'Are you allergic to any medication?';
  writeAsTyped(chat, text);
  expect(mapTexts(chat.messages.at(-1), inSpanish)).toMatchObject({ data: { text } });
});

test('a photo gets an honest word, and what is written with it an answer, whichever is sent first', () => {
  const photo = () => post({ type: 'photo', source: 'virtual_doctor', data: {} });
  const ask = () => write('Is it contagious?');
  seeClinician();
  // Both orders run in the same chat. The reply is the same each time, because replyTo puts the
  // word on the photo first wherever the photo stands in the burst.
  for (const send of [
    [photo, ask],
    [ask, photo],
  ]) {
    for (const each of send) each();
    clock.advance(A_WHILE);
    expect(said().slice(-3)).toEqual([lines.PHOTO_REPLY, WHO_HELPS, OFFER]);
  }
});

test('a message that was left is taken up when she joins', () => {
  takeAction(chat, { key: 'leave_message' });
  write('Do I need an antibiotic?');
  clock.advance(A_WHILE);
  expect(footerOf(chat).footer_title?.title_text?.value).toMatch('Your message was passed on.');
  clock.advance(A_WHILE);
  // WHO_HELPS comes twice: once in reply to the message that was left, and again from the
  // clinician, who takes up the same message after her greeting.
  expect(said()).toEqual([
    WHO_HELPS,
    lines.SUPPORT_REPLY,
    GREETING,
    expect.stringContaining('I can’t tell from here'),
    WHO_HELPS,
    OFFER,
  ]);
});

test('her newest buttons take the place of the former ones', () => {
  seeClinician();
  write('Is it contagious?');
  clock.advance(A_WHILE);
  const menus = chat.messages.filter(({ source }) => source === 'clinician.topics');
  const closed = chat.messages.map(({ question_info }) => question_info?.question_id).filter(Boolean);
  // The second menu names the first in its question_info, which closes it. Nothing names the
  // second, so that one stays open.
  expect([menus.length, closed]).toEqual([2, [menus[0]?._id]]);
});

test('she ends no visit while the member goes on writing, and only after a long silence', () => {
  seeClinician();
  write('I have a cold');
  // Nine minutes and nine more make 18 without an end, since the second message starts the silence
  // anew. The last step reaches ten minutes and five seconds after it, and the visit closes.
  clock.advance(9 * 60_000);
  write('And a cough');
  clock.advance(9 * 60_000);
  expect(chat.status).toBe('in_progress');
  clock.advance(60_000 + A_WHILE);
  expect([chat.status, said().at(-1)]).toEqual(['closed', lines.SILENCE]);
});

test('whoever thinks of something more after a no can still write it', () => {
  seeClinician();
  press(GOODBYE);
  // Fifteen seconds after the goodbye the visit is still open. The message then keeps it open
  // through the minute that would otherwise have ended it.
  clock.advance(3 * A_WHILE);
  write('Oh, is it contagious?');
  clock.advance(60_000);
  expect([chat.status, said().at(-1)]).toEqual(['in_progress', OFFER]);
});

test('what was still being written when she ended the visit reaches her, and the visit goes on', () => {
  seeClinician();
  press(GOODBYE);
  clock.advance(60_000);
  expect(chat.status).toBe('closed');
  // Unlike in the test before, the visit is already closed here, and the message opens it again.
  write('Oh, is it contagious?');
  clock.advance(A_WHILE);
  expect([chat.status, said().at(-1)]).toEqual(['in_progress', OFFER]);
  press(GOODBYE);
  clock.advance(60_000);
  const rated = chat.messages.filter(({ data }) => data?.text === lines.RATING_QUESTION);
  // The visit has ended twice, but the question how it was stands in the chat only once.
  expect([chat.status, rated.length]).toEqual(['closed', 1]);
});

test('a button of hers that is pressed when the visit is over brings no answer, and is passed on as a message', () => {
  seeClinician();
  // The id is kept from before the end, as a button still on the screen would send it.
  const { _id: question_id = '' } = chat.messages.at(-1)!;
  endVisit(chat);
  takeAction(chat, { key: 'leave_message' });
  post({ type: 'answer', data: { value: 'price' }, question_info: { question_id } });
  clock.advance(3000);
  expect(said().at(-1)).toBe(lines.SUPPORT_REPLY);
});

test('she is silent where somebody writes in her place', () => {
  seeClinician();
  writeAsTyped(chat, 'Hello, how are you?');
  write('Is it contagious?');
  // An hour is far beyond the silence that ends other visits; once somebody has typed for her,
  // neither a reply nor an end comes by itself.
  clock.advance(60 * 60_000);
  expect([chat.status, said().at(-1)]).toEqual(['in_progress', 'Hello, how are you?']);
});

test.each([
  ['pharmacy', 'Where would you like to pick up your medication?'],
  ['payment', lines.CARE_TEAM.unpaid],
  ['results', lines.CARE_TEAM.test],
  ['renewal', lines.CARE_TEAM.prescription],
  ['insurance', 'You pay nothing for visits here'],
  ['sideEffects', 'stop at once'],
  ['something_else', 'support can'],
])('the care team names who helps in need, and answers %s once it is pressed', (topic, answer) => {
  // Replaces the shared chat, which the helpers then follow.
  chat = newChat(accountById('ana')!, { type: 'care_team' });
  chat.visitType = 'care_team';
  write('My name is misspelled');
  clock.advance(A_WHILE);
  expect(said()).toEqual([WHO_HELPS, OFFER]);
  // The app shows no more than six as buttons.
  expect(Object(chat.messages.at(-1)?.data).options.length).toBeLessThanOrEqual(6);
  press(topic);
  // All texts are joined, so the answer may stand in any of the messages.
  expect(said().join()).toContain(answer);
});

test('a message about a danger brings a question at once, and a clinician too, whoever still has to pay', () => {
  wallets.get('ana').paysForVisits = true;
  takeAction(chat, { key: 'leave_message' });
  write('My chest hurts');
  // Checked before the clock moves: the question about danger doesn't wait for a planned reply.
  expect(said()).toEqual([IN_DANGER]);
  clock.advance(A_WHILE);
  expect(chat.status).toBe('in_progress');
});

test('nothing that was planned is said after the member has ended the visit', () => {
  seeClinician();
  write();
  // The reply to the message is planned but not yet due, and must not come once the clock moves
  // on.
  takeAction(chat, { key: 'end_visit' });
  clock.advance(A_WHILE);
  expect([chat.status, said()]).toEqual(['closed', [GREETING, expect.any(String)]]);
});

test('where the footer holds the survey, it offers it until it is answered', () => {
  const offered = () => footerOf(chat).triage_menu?.buttons?.some(({ type }) => type === 'surveys_v2');
  visitOf(chat).hasOverlay = true;
  seeClinician();
  takeAction(chat, { key: 'end_visit' });
  expect(offered()).toBe(true);
  takeAction(chat, { type: 'surveys_v2', answers: { satisfaction: 'great' } });
  // Asks for false, not undefined, so the menu must still have its buttons, only without the
  // survey.
  expect(offered()).toBe(false);
});
