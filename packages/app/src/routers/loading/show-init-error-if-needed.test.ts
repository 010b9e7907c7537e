import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { provideContent } from '#/services/src/testing/provide-content';
import { showInitErrorIfNeeded } from './show-init-error-if-needed';

beforeEach(() => {
  provideContent({ 'error.unrecoverable.talktosupport': 'Contact support' });
  fakeAlerts.reset();
  fakeLinks.reset();
});

test.each([
  ["Cannot read property 'dob' of undefined", 1],
  ["Cannot read properties of undefined (reading 'dob')", 1],
  ['Network Error', 0],
])('%s', (message, alerts) => {
  showInitErrorIfNeeded(new TypeError(message));
  expect(fakeAlerts.open).toHaveLength(alerts);
});

test('support gets the whole error, whatever signs are in it', async () => {
  const error = "Cannot read property 'dob' of undefined at a?b=1&c#d";
  showInitErrorIfNeeded(new TypeError(error));
  fakeAlerts.press('Contact support');
  await new Promise((resolve) => setTimeout(resolve, 0));
  const mail = new URL(fakeLinks.opened[0]!);
  expect(mail.searchParams.get('subject')).toBe('Initialization error');
  expect(mail.searchParams.get('body')).toContain(`ERROR\n${JSON.stringify(`TypeError: ${error}`)}`);
  expect(mail.searchParams.get('body')).toContain('"model": "iPhone 16"');
});
