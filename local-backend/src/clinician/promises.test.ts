import { PartnerType } from '#/wire/src/editions';
import { carePlanOfCase, textOf } from '../care-plan/care-plans';
import { type CareId, careByReason, careFor } from '../catalogue/cares';
import type { Chat } from '../chats/chat';
import { told } from '../chats/wording';
import { clock } from '../core/clock';
import { resetAll } from '../core/seeded';
import { answerChat } from '../dialogue/answer-chat';
import { createChat } from '../dialogue/create-chat';
import { openQuestion, recall } from '../interviews/interviewer';
import { sittingOf } from '../interviews/sitting';
import { announcePrice } from '../payments/visit-payment';
import { wallets } from '../payments/wallets';
import { accountById } from '../people/accounts';
import '../services';
import { GOODBYE } from './answers/topics';
import { careOf } from './care-of';
import { takeAction } from './doctor-service';

beforeEach(() => {
  resetAll();
  clock.stop();
  wallets.get('omar').paysForVisits = true;
});

const omar = () => accountById('omar')!;

/** Each question gets the first answer that it offers. */
function goThrough(chat: Chat): void {
  for (let open = openQuestion(sittingOf(chat)!); open; open = openQuestion(sittingOf(chat)!)) {
    const [first] = open.step.question.samples(recall(sittingOf(chat)!));
    answerChat(omar(), chat, { ...first, question_info: { question_id: open.message._id! } });
  }
}

/** Primary care first asks which of them it is about. */
const { primary_care: _, ...wishes } = careByReason;

const cases = [
  ...Object.entries(wishes).map(([reason, care]) => [reason, care as CareId, ''] as const),
  ['fever', 'unclear', ''] as const,
  ['sore_throat', 'known', 'You’ll pay $35 for your visit.'] as const,
];

describe.each([undefined, PartnerType.WENDRIL])('in the edition %s', (partner) => {
  test.each(cases)('what is promised about %s is what a clinician does: %s. %s', (reason, care, price) => {
    const chat = createChat(omar(), { type: 'anamnestic', subject: reason }, partner);
    goThrough(chat);
    expect([careOf(chat), announcePrice(chat) ?? '']).toEqual([care, price]);

    const { says = [], offers } = careFor(care);
    const lines = says.map((line) => told(chat, line));
    const lacking = (said: unknown) => lines.filter((line) => !JSON.stringify(said).includes(line));
    if (!price) expect(lacking(chat.messages)).toEqual([]);

    wallets.get('omar').paysForVisits = !price;
    const before = chat.messages.length;
    takeAction(chat, { key: 'chat_now' });
    clock.advance(5000);
    expect(lacking(chat.messages.slice(before))).toEqual([]);
    const menu = chat.messages.findLast(({ type }) => type === 'question')!;
    const buttons = [menu.data?.options ?? []].flat().map((option) => Object(option).value);
    expect(offers).toEqual(expect.arrayContaining(buttons.slice(0, -2)));

    answerChat(omar(), chat, { type: 'answer', data: { value: GOODBYE }, question_info: { question_id: menu._id! } });
    clock.advance(60_000);
    if (!price) expect(lacking(carePlanOfCase(chat.caseId)?.notes.map(textOf))).toEqual([]);
    expect(wallets.get('omar').ledger).toEqual([]);
  });
});
