import { clock } from '../../core/clock';
import { resetAll } from '../../core/seeded';
import { send } from '../../core/test-client';
import { issuePair } from '../../people/tokens';

let token: string;

beforeEach(async () => {
  resetAll();
  clock.stop();
  token = (await issuePair('ana', 'drelm_app', 'main')).access_token;
});

const sign = (body = {}) => send('POST /main/photos/sign', { token, body });
const at = (address: string) => address.replace('http://localhost', '');
const put = async (address: string, body = 'bytes') => (await send(`PUT ${at(address)}`, { body })).status;

test('a signed address takes one upload, which is then served', async () => {
  const { upload_url, download_url } = (await sign()).reply;
  expect([await put(upload_url, ''), await put(upload_url), await put(upload_url, 'other')]).toEqual([400, 200, 403]);
  expect((await send(`GET ${at(download_url)}`)).text).toBe('bytes');
});

test('an upload without the signature or after its time is refused, and so is a kind that is no photo', async () => {
  const { upload_url, download_url } = (await sign()).reply;
  expect(await put(download_url)).toBe(403);
  clock.advance(16 * 60_000);
  expect(await put(upload_url)).toBe(403);
  expect((await sign({ mime_type: 'image/svg+xml' })).reply).toEqual({ error: 'Unsupported file type' });
});
