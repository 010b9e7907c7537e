import { api } from '#/drelmpy-http-api-client/src/api';
import { fakeLiveChannel } from '#/platform/src/live-channel/fake';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { settle } from '#/testing/src/settle';
import type { SaidMessage } from '#/wire/src/messages/said-message';
import { textNote } from '../../chat-messages/text-note/text-note-message';
import { UIFooterTypes } from '../../constants';
import { type OpenChat, openChat } from '../../test/open-chat';
import { registerMessageTypes } from '../messages/registry';

// No chat is a dead end: wherever the case stands, whoever wrote last, whatever is still unanswered, and whether or not the
// service says anything about free text.

const CLINICIAN = { source: 'virtual_doctor', sender_id: 'nina-patel', provider_type: 'doctor' } as const;
const WORDS: SaidMessage = { type: 'text', data: { text: 'Hello' }, ...CLINICIAN };
const QUESTION: SaidMessage = {
  type: 'question',
  subtype: 'button',
  data: { options: [{ value: 'a', display: 'A' }] },
};
const ANSWER: SaidMessage = { type: 'text', sender_id: 'ana', source: 'virtual_doctor', data: { text: 'Hi' } };
const ENDED: SaidMessage = { type: 'textNote', subtype: 'note', data: { text: 'The visit ended' } };

const conversations: Record<string, SaidMessage[]> = {
  'nobody has written': [],
  'she wrote last': [ANSWER, WORDS],
  'the member wrote last': [WORDS, ANSWER],
  'a question is open': [WORDS, QUESTION],
  'she wrote after a question': [QUESTION, WORDS],
};

const NOW = Math.floor(Date.now() / 1000);
const stages: Array<[phase: string, fields?: object]> = [
  ['triage'],
  ['booked', { visitAt: NOW + 86_400 }],
  ['booked', { visitAt: NOW - 3600 }],
  ['payment'],
  ['waiting_room'],
  ['leaving_message'],
  ['message_left'],
  ['with_clinician', { status: 'in_progress' }],
  ['rating', { status: 'closed' }],
  ['closed', { status: 'closed' }],
  ['care_team', { visitType: 'care_team' }],
];

registerMessageTypes({ textNote });

beforeEach(async () => {
  await logIn('ana');
  await backend.control('POST /clock/stop');
});

const create = async (chat: object) =>
  (await backend.control<{ id: string }>('POST /chats', { owner: 'ana', ...chat })).id;

/** What the member can press or write in below the conversation. */
function controlsBelow({ footer }: OpenChat): unknown[] {
  const message = footer.footerMessage;
  if (message?.type === UIFooterTypes.QUESTION) return [message._id];
  if (message?.type !== UIFooterTypes.INPUT || !('footerPayload' in message)) return [];
  const { footer_input, footer_title, triage_menu } = message.footerPayload ?? {};
  const { triage_buttons = [], buttons = [] } = triage_menu ?? {};
  return [footer_input, footer_title?.title_action, ...triage_buttons, ...buttons].filter(Boolean);
}

const questionsInPlace = (chat: OpenChat) => chat.bubbles().flatMap((row) => ('question' in row ? row.question : []));

test.each(stages)('in the stage %s (%j)', async (phase, fields = {}) => {
  for (const [name, messages] of Object.entries(conversations)) {
    for (const show_zelk5c_footer of [true, false, undefined]) {
      const visit = { visitType: 'virtual_doctor', status: 'pending', clinicianVisit: { phase } };
      const chatId = await create({ ...visit, ...fields, messages });
      const record = await api.getCase(chatId, {});
      backend.fail('GET /main/api/v2/chats/*', 200, { body: { ...record, show_zelk5c_footer }, times: 1 });
      const chat = await openChat({ chatId });
      const isOpen =
        name === 'a question is open' ||
        (name === 'she wrote after a question' && chat.engine.zelkmdStatus !== 'closed');
      expect([name, show_zelk5c_footer, controlsBelow(chat).length > 0, questionsInPlace(chat).length]).toEqual([
        name,
        show_zelk5c_footer,
        true,
        isOpen ? 1 : 0,
      ]);
      chat.engine.dispose();
    }
  }
});

test('an interview’s question can be answered, also when something was said after it', async () => {
  for (const messages of [[QUESTION], [QUESTION, { type: 'text', data: { text: 'Take your time' } }]]) {
    const chat = await openChat({ chatId: await create({ messages }) });
    expect(chat.footer.footerMessage?.type).toBe(UIFooterTypes.QUESTION);
  }
});

test.each([{ free_text_available: true }, { free_text_available: false }, {}, undefined])(
  'what is asked takes no text box away where the reply says %j, and neither does the answer’s confirmation',
  async (actions) => {
    const chat = await openChat({ chatId: 'chat-clinician-active' });
    const next_messages = [{ ...QUESTION, _id: 'asked' }];
    await settle(() => fakeLiveChannel.push('ana.chat-clinician-active', { id: 'live', next_messages, actions }));
    expect([chat.footer.footerMessage?.subtype, questionsInPlace(chat).length]).toEqual(['zelkmd', 1]);
    backend.answersTersely();
    await settle(() => chat.engine.onAnswer('asked', { type: 'answer', data: { value: 'a', display: 'A' } }));
    expect([chat.footer.footerMessage?.subtype, questionsInPlace(chat).length]).toEqual(['zelkmd', 0]);
    await settle(() => chat.write('Hello'));
    expect(chat.footer.footerMessage?.subtype).toBe('zelkmd');
  },
);

test('what was asked before a visit ended can’t be answered any more, and what is asked after it can', async () => {
  const messages = [QUESTION, ENDED, { ...QUESTION, source: 'rating' }, WORDS];
  const chatId = await create({ visitType: 'virtual_doctor', status: 'closed', messages });
  const chat = await openChat({ chatId });
  expect(questionsInPlace(chat).map(({ source }) => source)).toEqual(['rating']);
});
