/*
 * Checks the terse manner at three levels: which field names count as spare, what `tersely` makes
 * of plain objects, and what a client gets once PUT /control/manner has switched it on. The
 * objects need no switch, since `tersely` doesn't look at the manner itself; the last test
 * compares one chat before and after.
 */
import { resetAll } from '../core/seeded';
import { send } from '../core/test-client';
import { issuePair } from '../people/tokens';
import { isSpare } from './optional-fields';
import { tersely } from './tersely';

beforeEach(resetAll);

test.each([
  { field: 'is_after_result', spare: true },
  { field: 'scheduled_appointment', spare: false },
  { field: 'chief_case_id', spare: false },
  { field: 'nothing_on_the_wire', spare: false },
])('$field may be missing: $spare', ({ field, spare }) => expect(isSpare(field)).toBe(spare));

test('a terse reply holds what is required, in any order, and records that the app knows only in part', () => {
  // The entries come back reversed. `refill_status` and `shared_to_doctor` go because null and
  // false count as nothing there, while 0 doesn't, and `icon_url` goes as a spare text whose name
  // has an even length (8); with an odd one it would stay, but empty. The false inside `action`
  // stays because that field is passed on untouched.
  const reply = {
    entry: [
      { id: 'a', unread_messages: 0, refill_status: null, shared_to_doctor: false },
      { id: 'b', subject: '', action: { is_live_visit: false }, icon_url: 'x', city: 'boston ' },
    ],
  };
  expect(tersely(reply)).toEqual({
    entry: [
      { id: 'b', subject: '', action: { is_live_visit: false }, city: 'Boston', revision: expect.any(Number) },
      { id: 'a', unread_messages: 0, revision: expect.any(Number) },
    ],
  });
});

test('a text that a record lacks comes empty, and an option is worded as a template', () => {
  const chat = { id: 'a', type: 'intake', unread_messages: 0, chief_case_id: 'b', subject: 'cough' };
  expect(tersely(chat)).toMatchObject({ subject: 'cough', title: '' });
  const question = { type: 'question', data: { options: [{ value: 1, display: 'Once' }] } };
  expect(tersely(question)).toMatchObject({ data: { options: [{ display: { type: 'text', value: 'Once' } }] } });
});

test('told to be terse, the backend leaves out what is spare, until it is reset', async () => {
  const { access_token: token } = await issuePair('ana', 'drelm_app', 'main');
  const [full] = (await send('GET /main/api/v2/chats', { token })).reply.cases;
  await send('PUT /control/manner', { body: { isTerse: true } });
  const terse = (await send('GET /main/api/v2/chats', { token })).reply.cases[0];
  expect(terse).toMatchObject({ id: full.id, chief_case_id: full.chief_case_id });
  expect(Object.keys(full)).toContain('zelkmd_active');
  expect(Object.keys(terse)).not.toContain('zelkmd_active');

  // The path of a chat isn't among the unread ones, so it is a full reply of `{}` that becomes an
  // empty 200 here.
  const read = await send(`PATCH /main/api/v2/chats/${full.id}`, { token, body: { last_message_read: 'x' } });
  expect([read.status, read.text]).toEqual([200, '']);
});
