/*
 * Runs the version check against a real local backend whose answer is replaced per case, while the
 * fake device supplies the installed version.
 */
import { init } from '#/drelmpy-http-api-client/src/client';
import { fakeDevice } from '#/platform/src/device/fake';
import { faults } from '../../../../../local-backend/src/core/faults';
import { resetAll } from '../../../../../local-backend/src/core/seeded';
import { serveOnFreePort } from '../../../../../local-backend/src/serve-on-free-port';
import { checkRequiredUpdateStatus } from './check-required-update-status';

let backend: Awaited<ReturnType<typeof serveOnFreePort>>;

// The port is known only once the backend is up, so the client gets its address here, before the
// first request.
beforeAll(async () => {
  backend = await serveOnFreePort();
  init({ baseUrl: `${backend.url}/main` }, { isBot: false, locale: 'en-US', os: 'ios' });
});
afterAll(() => backend.close());
afterEach(() => {
  resetAll();
  fakeDevice.reset();
});

// Parts compare as numbers: 5.10 beats 5.9.3 because 10 - 9 is positive. A missing part counts as
// 0, so 5.2.1 beats 5.2.
test.each([
  ['5.2.0', '5.1.9', true],
  ['5.10', '5.9.3', true],
  ['5.2.1', '5.2', true],
  ['5.1.9', '5.1.9', false],
  ['5.1.9', '5.2.0', false],
  ['', '5.1.9', false],
  ['<html>', '5.1.9', false],
])('the backend wants %p of version %s: an update is required: %p', async (body, installed, required) => {
  faults.current.push({ path: '/main/gosv', status: 200, body });
  fakeDevice.become({ appVersion: installed });
  await expect(checkRequiredUpdateStatus()).resolves.toBe(required);
});

test('a backend that fails locks nobody out', async () => {
  faults.current.push({ path: '/main/gosv', status: 500 });
  await expect(checkRequiredUpdateStatus()).resolves.toBe(false);
});
