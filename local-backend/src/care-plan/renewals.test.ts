import { answerChat } from '../chats/answer-chat';
import type { Chat } from '../chats/chat';
import { createChat } from '../chats/create-chat';
import { sittingOf } from '../chats/interview-chat';
import { clock } from '../core/clock';
import { resetAll } from '../core/seeded';
import { openQuestion, recall } from '../interviews/interviewer';
import { accountById } from '../people/accounts';
import { carePlansFor } from './care-plans';

const ana = () => accountById('ana')!;

beforeEach(() => {
  resetAll();
  clock.stop();
});

/** Gives the named answers, and the first one offered to every other question. Returns the questions' ids. */
function asks(chat: Chat, answers: Record<string, unknown>): string[] {
  const asked: string[] = [];
  for (let open = openQuestion(sittingOf(chat)!); open; open = openQuestion(sittingOf(chat)!)) {
    const { id, question } = open.step;
    const given = { type: 'answer', data: { value: answers[id] } };
    const answer = id in answers ? given : question.samples(recall(sittingOf(chat)!))[0];
    answerChat(ana(), chat, { ...answer, question_info: { question_id: open.message._id! } });
    asked.push(id);
  }
  return asked;
}

const lisinopril = { medications: ['rx-lisinopril'] };

test.each<[answers: Record<string, unknown>, question: string, reply: RegExp, taken: string]>([
  [lisinopril, 'pregnant', /^I’ve renewed Lisinopril. .* Main Street Pharmacy/, 'Main Street Pharmacy'],
  [{ ...lisinopril, pregnant: true }, 'pregnant', /^Before I can renew Lisinopril/, ''],
  [{ ...lisinopril, changed: true }, 'dose-rx-lisinopril', /^Before I can renew Lisinopril/, ''],
  [{ medications: [], medication: 'Eliquis' }, 'medication', /^Before I can renew Eliquis/, ''],
])('a renewal with %j asks for %s and ends in %s', (answers, question, reply, pharmacy) => {
  const taken = () =>
    carePlansFor(ana()).flatMap(({ prescriptions }) => prescriptions.filter(({ isReplaced }) => !isReplaced));
  const before = taken();
  const chat = createChat(ana(), { type: 'renew_rx', subject: 'renew_rx' });
  expect(asks(chat, answers)).toContain(question);
  expect(taken()).toEqual(before);
  clock.advance(60_000);
  expect(chat.messages.map(({ data }) => data?.text)).toContainEqual(expect.stringMatching(reply));
  expect(taken().map((one) => [one.name, one.pharmacy?.name ?? ''])).toEqual([['Lisinopril', pharmacy]]);
});
