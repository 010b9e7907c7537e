import { createHttpClient, type HttpClient } from '#/http-client/src/create-http-client';
import { type Path, path } from '#/http-client/src/path';
import { faults } from '../../../local-backend/src/core/faults';
import { requestLog } from '../../../local-backend/src/core/request-log';
import { resetAll } from '../../../local-backend/src/core/seeded';
import { serveOnFreePort } from '../../../local-backend/src/serve-on-free-port';
import { decryptPathId } from '../../../local-backend/src/services/main-backend/path-key';
import { encrypted, encryptMarkedIds, member } from './encrypted';

const ID = 'Zoë/8812}';
const PUBKEY = '/main/pubkey';

let backend: Awaited<ReturnType<typeof serveOnFreePort>>;
let client: HttpClient;

beforeAll(async () => {
  backend = await serveOnFreePort();
});
afterAll(() => backend.close());
beforeEach(() => {
  resetAll();
  client = createHttpClient({ baseUrl: `${backend.url}/main` });
  encryptMarkedIds(client);
});

/** Path segments of the last request below /main. */
async function send({ url }: Path): Promise<string[]> {
  await client.get(url, { validateStatus: () => true });
  const { path: sent = '' } = requestLog.current.at(-1) ?? {};
  return sent.split('/').slice(2).map(decodeURIComponent);
}

test('the backend reads every marked id, and one key serves them all', async () => {
  const [, , members, id = '', chats, chat = ''] = await send(path`${member(ID)}/${'a/b'}/${encrypted('chat')}`);
  expect([members, decryptPathId(id), chats, decryptPathId(chat)]).toEqual(['members', ID, 'a/b', 'chat']);
  expect(await send(path`${member(undefined)}/me`)).toEqual(['api', 'v2', 'me']);
  const [again = ''] = await send(path`/${encrypted(ID)}`);
  expect(again).toMatch(/^e_[\w+=]+$/);
  expect(again).not.toBe(id);
  expect(requestLog.current.filter(({ path: sent }) => sent === PUBKEY)).toHaveLength(1);
});

test('ids stay plain while the backend has no key, and nothing is sent when it can not be had', async () => {
  faults.current = [
    { path: PUBKEY, status: 200, body: '', times: 1 },
    { path: PUBKEY, status: 500, times: 1 },
    { path: PUBKEY, status: 200, body: 'no key', times: 1 },
  ];
  expect(await send(path`/${encrypted(ID)}`)).toEqual([ID]);
  for (const reason of ['500', 'PEM']) {
    await expect(send(path`/${encrypted(ID)}`)).rejects.toThrow(reason);
    expect(requestLog.current.at(-1)?.path).toBe(PUBKEY);
  }
  expect((await send(path`/${encrypted(ID)}`))[0]).toMatch(/^e_/);
});
