import { answerChat } from '../chats/answer-chat';
import type { Chat } from '../chats/chat';
import { createChat } from '../chats/create-chat';
import { sittingOf } from '../chats/interview-chat';
import { clock } from '../core/clock';
import { resetAll } from '../core/seeded';
import { openQuestion, recall } from '../interviews/interviewer';
import { createInvoice } from '../payments/invoices';
import { charge } from '../payments/ledger';
import { wallets } from '../payments/wallets';
import { accountById } from '../people/accounts';
import { sendToPharmacy, tellOfWaiting } from '../prescribing/send-to-pharmacy';
import { carePlansFor, PICK_UP, updateTasks } from './care-plans';
import { addTasks } from './write-care-plan';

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

test('who comes from a prescription is asked neither which it is nor who prescribed it, and goes on where they were', () => {
  const begin = (text: string) =>
    createChat(ana(), {
      type: 'renew_rx',
      subject: 'renew_rx',
      messages: [{ type: 'text', data: { text }, userInitiated: true }],
    });
  const chat = begin('Lisinopril 10 mg');
  expect([begin('Lisinopril 10 mg') === chat, begin('Omeprazole 20 mg') === chat]).toEqual([true, false]);
  expect(asks(chat, {})).toEqual(['changed', 'pregnant', 'checkout']);
  expect(begin('Lisinopril 10 mg')).not.toBe(chat);
});

test('the price is named first, once for each renewal, and comes back when nothing was renewed', () => {
  const ledger = () => wallets.get('ana').ledger.map(({ outcome }) => outcome);
  for (const pregnant of [true, false]) {
    const chat = createChat(ana(), { type: 'renew_rx', subject: 'renew_rx' });
    expect(chat.messages.map(({ data }) => data?.text)).toContainEqual(expect.stringContaining('$35'));
    wallets.get('ana').invoices.push({ ...createInvoice('price-one-time', undefined), id: chat.id, status: 'paid' });
    charge('ana', { what: 'Review', amount: 3500, reference: chat.id });
    asks(chat, { ...lisinopril, pregnant });
    clock.advance(60_000);
  }
  expect(ledger()).toEqual(['refunded', 'charged']);
});

test('prescriptions move to a new pharmacy until they are picked up', () => {
  const chat = createChat(ana(), { type: 'renew_rx', subject: 'renew_rx' });
  asks(chat, lisinopril);
  clock.advance(60_000);
  const plan = carePlansFor(ana()).find(({ caseId }) => caseId === chat.caseId)!;
  addTasks(plan, [{ subject: PICK_UP, details: '', tags: [] }]);
  const moveTo = (name: string) => {
    sendToPharmacy('ana', { name, line1: '', city: '', state: '', zipCode: '' });
    return plan.prescriptions[0]?.pharmacy?.name;
  };
  expect([moveTo('Harbor'), tellOfWaiting(['ana-member'])]).toEqual(['Harbor', ['Waiting for you there: Lisinopril.']]);
  updateTasks(plan, [{ id: plan.tasks[0]?.id, status: 'completed' }]);
  expect([moveTo('Elm'), tellOfWaiting(['ana-member'])]).toEqual(['Harbor', []]);
});
