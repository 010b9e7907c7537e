import { issuePair } from '../people/tokens';
import { resetAll } from './seeded';
import { send } from './test-client';

const tokenOf = async (userId: string) => (await issuePair(userId, 'drelm_app', 'main')).access_token;

beforeEach(resetAll);

test('a request that a browser sends again by itself is answered like the first, and changes nothing', async () => {
  const [ana, ben] = [await tokenOf('ana'), await tokenOf('ben')];
  const body = { first_name: 'Zoe', last_name: 'Rivera', dob: '2020-01-01', gender: 'female' };
  const add = (token: string, id: string) =>
    send('POST /main/api/v2/members', { token, body, headers: { 'x-drelm-request-id': id } });
  const countMembers = async (token: string) =>
    (await send('GET /main/api/v2/members', { token })).reply.members.length;
  const [ofAna, ofBen] = [await countMembers(ana), await countMembers(ben)];

  // The first repeat comes while the request is still being answered.
  const answers = await Promise.all([add(ana, 'one press'), add(ana, 'one press')]);
  answers.push(await add(ana, 'one press'));
  expect(answers.map(({ status }) => status)).toEqual([200, 200, 200]);
  expect(new Set(answers.map(({ text }) => text)).size).toBe(1);
  expect(await countMembers(ana)).toBe(ofAna + 1);

  await add(ben, 'one press');
  await add(ana, 'another press');
  expect([await countMembers(ana), await countMembers(ben)]).toEqual([ofAna + 2, ofBen + 1]);
});
