import forge from 'node-forge';
import { decrypt, sealField } from '#/utils/src/field-cipher/field-cipher';
import type { ServerMessage } from '#/wire/src/chat';
import { resetAll } from '../../core/seeded';
import { send } from '../../core/test-client';
import { issuePair } from '../../people/tokens';

let token = '';

beforeEach(async () => {
  resetAll();
  token = (await issuePair('ana', 'drelm_app', 'main')).access_token;
});

/** As the app does it: random padding, so that no two texts are alike. */
async function encryptId(id: string): Promise<string> {
  const key = forge.pki.publicKeyFromPem((await send('GET /main/pubkey')).text);
  return `e_${forge.util.encode64(key.encrypt(id, 'RSAES-PKCS1-V1_5')).replaceAll('/', '_')}`;
}

test('ids in paths may be encrypted, also several in one path and with a body on a DELETE', async () => {
  const self = await send(`GET /main/api/v2/users/${await encryptId('authenticated')}`, { token });
  expect(self.reply._id).toBe('ana');

  const [chat, message] = [await encryptId('chat-results'), await encryptId('results-answer-1')];
  const before = (await send('GET /main/api/v2/chats/chat-results', { token })).reply.visits[0].messages;
  const body = { syncInfo: { latestMessageId: before.at(-1)._id } };
  const undone = await send(`DELETE /main/api/v2/chats/${chat}/messages/${encodeURIComponent(message)}`, {
    token,
    body,
  });
  expect(undone.status).toBe(200);
  const { reply } = await send('GET /main/api/v2/chats/chat-results', { token });
  expect(reply.visits[0].messages).toEqual(
    before.slice(
      0,
      before.findIndex(({ _id }: ServerMessage) => _id === 'results-answer-1'),
    ),
  );

  expect((await send('GET /main/api/v2/chats/e_nonsense', { token })).status).toBe(400);
});

test('an answer to a conversation that has gone on is out of sync', async () => {
  const answer = (questionId: string, value: unknown) =>
    send('POST /main/api/v2/chats/chat-new/messages', {
      token,
      body: { data: { value }, question_info: { question_id: questionId }, syncInfo: { latestMessageId: questionId } },
    });
  const first = await answer('new-6', 'today');
  const stale = await answer('new-6', 'today');
  expect([stale.status, stale.reply.error]).toEqual([409, 'out_of_sync']);
  const next = first.reply.next_messages.at(-1)._id;
  expect((await answer(next, 'no such option')).status).toBe(400);
  expect((await answer(next, false)).status).toBe(200);
});

test('a patient record comes back readable with the id that the reply names', async () => {
  const record = '/main/api/v2/zelk4c/patients/leo';
  const city = sealField('Salem', 'leo', new Uint8Array(12).fill(7));
  await send(`PUT ${record}`, { token, body: { city, patient_phone: 'identity' } });
  const { reply } = await send(`GET ${record}`, { token });
  const open = (text: string) => decrypt(text, reply.user_id);
  expect([reply.patient_PersonMailingCity, reply.patient_phone, reply.patient_firstname].map(open)).toEqual([
    'Salem',
    '+16175550111',
    'Leo',
  ]);
});

test('what the ID tells stands everywhere: names as they are, the birth date, and a sex that was corrected', async () => {
  const told = { firstName: 'Mary Ann', lastName: 'O’Neill', personBirthdate: '1990-04-23' };
  await send('PATCH /patient/patient/v1', { token, body: told });
  const correction = [{ question_id: 'birth_sex', values: ['male'], invalidate_previous: true }];
  await send('POST /main/api/v2/me/observations', { token, body: correction });

  const { reply: record } = await send('GET /main/api/v2/zelk4c/patients/authorized', { token });
  const names = [record.patient_firstname, record.patient_lastname].map((name) => decrypt(name, record.user_id));
  expect([...names, record.dob]).toEqual(['Mary Ann', 'O’Neill', '1990-04-23']);
  const { reply } = await send('GET /main/api/v2/members', { token });
  expect(reply.members[0]).toMatchObject({ name: 'Ana Rivera', dob: '1990-04-23', gender: 'male' });
});

test('an update merges the records of the user, and the account holder among the members follows', async () => {
  const body = {
    name: 'Ana Maria Rivera',
    settings: { notifications: { sound: false } },
    flags: { saw_ed_welcome: 1 },
  };
  const { reply: user } = await send('PATCH /main/api/v2/users/me', { token, body });
  expect(user.settings).toMatchObject({ unit_system: 'english', notifications: { enabled: true, sound: false } });
  expect(user.flags).toMatchObject({ saw_tos_version: expect.any(String), saw_ed_welcome: 1 });
  const { reply } = await send('GET /main/api/v2/members', { token });
  expect(reply.members[0]).toMatchObject({ name: 'Ana Maria Rivera', is_main_member: true, age_group: 'adult' });
});

test('an entry of the health profile is added, answered and removed as the profile itself says', async () => {
  const profile = async () => (await send('GET /main/api/v2/members/leo/me?frame=me', { token })).reply.data.items;
  const allergies = (await profile())[4];
  const { search_params, cdm_params } = allergies.add_family_item;
  const observe = (body: unknown) =>
    send('POST /main/api/v2/members/leo/me/observations?frame=me_family', { token, body });
  await observe([{ question_id: search_params.question, values: ['Latex'], invalidate_previous: false, cdm_params }]);

  const latex = (await profile())[4].items.at(-1);
  const [reaction] = latex.items;
  await observe([{ question_id: reaction.id, values: ['rash'], invalidate_previous: true }]);
  expect((await profile())[4].items.at(-1)).toMatchObject({ title: 'Latex', items: [{ value: ['rash'] }, {}] });

  const { method, pathname, search_params: query } = latex.remove_from_family;
  await send(`${method} /main/api/v2/${pathname}?${new URLSearchParams(query)}`, { token });
  expect((await profile())[4].items).toEqual(allergies.items);
});

test('a medication stands in its own list and in the profile under one id, and leaves both', async () => {
  const listed = async () =>
    JSON.parse((await send('GET /main/api/v2/medication', { token })).reply).chronic_medications;
  const entries = async () => (await send('GET /main/api/v2/me?frame=me', { token })).reply.data.items[2].items;
  await send('POST /main/api/v2/medication', { token, body: { concept_free_text: 'Zinc,Tablet,10mg' } });
  const [{ instance_id }] = await listed();
  const [entry] = await entries();
  expect(entry).toMatchObject({ title: 'Zinc', remove_from_family: { cdm_params: { instance_id } } });

  await send('PATCH /main/api/v2/medication', { token, body: { instance_id, year_of_start: 2020 } });
  expect(await listed()).toMatchObject([{ concept_free_text: 'Zinc,Tablet,10mg', year_of_start: 2020 }]);
  await send('POST /main/api/v2/delete_medication', { token, body: { instance_id } });
  expect([await listed(), await entries()]).toEqual([[], []]);
});
