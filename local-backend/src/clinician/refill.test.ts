import { chats } from '../chats/chat';
import { clock } from '../core/clock';
import { resetAll } from '../core/seeded';
import { send } from '../core/test-client';
import { issuePair } from '../people/tokens';
import { MEDICINE_CHECK } from '../questionnaires/medicine-check-step';
import { anxietyItems, depressionItems } from '../questionnaires/mood-items';

const ROUTES = 'main/api/v2/questionnaires';
const CHAT = 'chat-refill-due';

beforeEach(() => {
  resetAll();
  clock.stop();
});

test.each([
  ['is well', { harm: 'never' }, 'closed', /^I’ve renewed Sertraline/, true],
  ['has trouble with it', { [MEDICINE_CHECK]: true }, 'in_progress', /^Sertraline may be the wrong medicine/, false],
  ['thinks of harm', { harm: 'some' }, 'in_progress', /call or text 988/, false],
])('a refill for somebody who %s', async (_, answers: Record<string, unknown>, status, said, isRefilled) => {
  const token = `Bearer ${(await issuePair('ana', 'drelm_app', 'main')).access_token}`;
  const ask = (operation: string, body?: unknown) => send(`${operation}?chatId=${CHAT}`, { token, body });
  const items = [...depressionItems, ...anxietyItems].map(({ id }) => [id, 'never']);
  const given = { [MEDICINE_CHECK]: false, trouble: 'Dizzy', crisis: null, ...Object.fromEntries(items), ...answers };
  let { reply } = await ask(`POST /${ROUTES}/init`, { questionnaire_type: 'bh_reassessment' });
  while (reply.question) {
    const [, step] = reply.question.question_id.split('.');
    ({ reply } = await ask(`POST /${ROUTES}/questions/${reply.question.question_id}`, { answer: given[step] }));
  }
  const chat = chats.current.find(({ id }) => id === CHAT)!;
  expect([chat.status, chat.refillDue]).toEqual([status, undefined]);
  const texts = chat.messages.map(({ data }) => String(data?.text ?? ''));
  expect(texts).toContainEqual(expect.stringMatching(said));
  expect(texts.some((text) => text.startsWith('I’ve renewed'))).toBe(isRefilled);
});
