import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { settle } from '#/testing/src/settle';
import { UIFooterTypes } from '../../constants';
import { type OpenChat, openChat } from '../../test/open-chat';
import { ChatHttp } from '../chat-http/chat-http';
import { getConverter } from '../messages/registry';

// A member, a clinician and a bad network act in seeded random orders. When the network is well again and the member has
// pressed what is offered, the screen shows what the server holds.

const CHAT = '/main/api/v2/chats/*';
const SEEDS = Array.from({ length: Number(process.env.FUZZ_SEEDS ?? 25) }, (_, index) => index + 1);
const STEPS = 30;

beforeEach(async () => {
  jest.useFakeTimers();
  await logIn('ana');
  await backend.control('POST /clock/stop');
});
afterEach(() => jest.useRealTimers());

test.each(SEEDS)('an interview, order %i', async (seed) => {
  const chat = await openChat({ chatId: 'chat-new' });
  const otherPhone = () => openChat({ chatId: 'chat-new', datasources: [ChatHttp] });
  const { pick, network, run } = chaos(seed, chat);
  const answer = ({ footer, answer: give }: OpenChat) => {
    const area = footer.footerMessage;
    // The offer of a clinician is declined for ever, so that this stays an interview.
    if (area?.type === UIFooterTypes.QUESTION && !area.source?.endsWith('not_now')) {
      const value = area.source?.endsWith('offer') ? false : pick(area.options).value;
      give(area.subtype === 'multi-choice' ? [value] : value);
    } else if (area?.type === UIFooterTypes.INPUT) give('99');
  };
  const undo = () => {
    const marked = chat.canvas.canvasItems.find(({ undoable }) => undoable)?._id;
    if (marked && chat.footer.footerMessage) chat.canvas.undo(marked);
  };
  const answerAsTheQuestionIs = () => chat.footer.footerMessage?.source?.endsWith('emergency') || answer(chat);

  await run([
    answerAsTheQuestionIs,
    answerAsTheQuestionIs,
    answerAsTheQuestionIs,
    undo,
    () => [undo(), undo()],
    async () => {
      if (pick([1, 2, 3]) !== 1) return;
      const other = await otherPhone();
      if (!other.footer.footerMessage?.source?.endsWith('emergency')) answer(other);
      other.engine.dispose();
    },
    ...network,
  ]);

  // A phone that missed something learns of it with its next request.
  const stored = await chat.stored();
  const last = stored.at(-1);
  // The results aren't registered in these tests, and ask nothing.
  const isOver = getConverter(last?.type ?? '') === undefined;
  if (isOver) await settle(() => chat.engine.resync());
  else if (chat.engine.getMessages().at(-1)?._id !== last?._id) await settle(() => chat.engine.undo('any'));
  await expectScreenToShowServer(chat);
  expect(chat.footer.footerMessage?._id).toBe(isOver ? undefined : last?._id);
  const answered = stored.flatMap(({ question_info }) => question_info?.question_id ?? []);
  expect(answered).toEqual([...new Set(answered)]);
});

test.each(SEEDS)('a clinician’s chat, order %i', async (seed) => {
  const chat = await openChat({ chatId: 'chat-clinician-active' });
  const { network, run } = chaos(seed, chat);
  const written: string[] = [];
  const write = () => {
    if (chat.footer.footerMessage?.type !== UIFooterTypes.INPUT || chat.canvas.failedToInitChat) return;
    written.push(`message ${written.length}`);
    chat.write(written.at(-1)!);
  };
  const message = { type: 'text', data: { text: 'Go on' }, sender_id: 'nina-patel', source: 'virtual_doctor' };
  const hear = () => backend.control('POST /chats/chat-clinician-active/messages', { messages: [message] });

  await run([write, write, () => [write(), write()], hear, hear, ...network]);

  const stored = await chat.stored();
  expect(stored.flatMap(({ sender_id, data }) => (sender_id === 'ana' && data?.text) || [])).toEqual(written);
  await expectScreenToShowServer(chat, { inAnyOrder: true });
  expect(chat.footer.footerMessage?.type).toBe(UIFooterTypes.INPUT);
});

function chaos(seed: number, chat: OpenChat) {
  let state = seed * 7919;
  const pick = <Item,>(items: readonly Item[]): Item => {
    state = (state * 48271) % 2147483647;
    return items[state % items.length]!;
  };
  const mend: Array<() => unknown> = [];
  const request = () => pick([`POST ${CHAT}/messages`, `POST ${CHAT}/messages`, `DELETE ${CHAT}`, `GET ${CHAT}`]);
  const pressWhatIsOffered = () => {
    if (chat.canvas.failedToInitChat) chat.canvas.onRetryLoadChatPress();
    else if (chat.footer.footerMessage?.type === UIFooterTypes.NETWORK_ERROR) chat.retry();
  };
  const network = [
    () => mend.push(backend.fail(request(), pick(['offline', 'reply lost', 500] as const), { times: 1 })),
    () => mend.push(backend.hold(pick([request(), '/live']), { times: pick([1, 2]) })),
    () => mend.shift()?.(),
    pressWhatIsOffered,
    () => jest.advanceTimersByTimeAsync(pick([100, 1100])),
  ];

  async function run(events: Array<() => unknown>): Promise<void> {
    for (let step = 0; step < STEPS; step += 1) {
      await pick(events)();
      // Now and then the next thing happens before this one has had any effect.
      if (pick([true, true, false])) await settle();
    }
    for (const undo of mend) await undo();
    for (let round = 0; round < 3; round += 1) {
      await jest.advanceTimersByTimeAsync(1100);
      await settle(pressWhatIsOffered);
    }
  }
  return { pick, network, run };
}

/** A text that waited for its turn stands where it was written, though a clinician's reached the server before it. */
async function expectScreenToShowServer(chat: OpenChat, { inAnyOrder = false } = {}): Promise<void> {
  const ids = (messages: Array<{ _id?: string }>) => {
    const all = messages.map(({ _id }) => _id);
    return inAnyOrder ? all.sort() : all;
  };
  const stored = (await chat.stored()).filter(({ type }) => type === 'text' || type === 'answer');
  expect(ids(chat.bubbles())).toEqual(ids(stored.slice(-chat.bubbles().length)));
  if (!chat.canvas.canLoadMoreMessages) expect(chat.bubbles()).toHaveLength(stored.length);
}
