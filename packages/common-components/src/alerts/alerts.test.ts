import { fakeAlerts } from '#/platform/src/alerts/fake';
import { provideContent } from '#/services/src/testing/provide-content';
import { alertTryAgain } from './alert-try-again';
import { raiseAlert } from './raise-alert';

beforeEach(() => {
  provideContent();
  fakeAlerts.reset();
});

const options = [{ text: 'Open', onPress: async () => 'opened' }, { text: 'Later' }];

test.each([
  ['an option gives its result', options, () => fakeAlerts.press('Open'), 'opened'],
  ['an option without a handler gives nothing', options, () => fakeAlerts.press('Later'), undefined],
  ['a tap outside gives nothing', options, () => fakeAlerts.dismiss(), undefined],
  ['an alert without options can be acknowledged', undefined, () => fakeAlerts.press('Okay'), undefined],
])('%s', async (_, given, answer, result) => {
  const raised = raiseAlert({ title: 'Wrong file type', options: given });
  answer();
  await expect(raised).resolves.toBe(result);
});

test('a handler that fails fails the alert', async () => {
  const onPress = () => Promise.reject(new Error('offline'));
  const raised = raiseAlert({ title: 'Not sent', options: [{ text: 'Retry', onPress }] });
  fakeAlerts.press('Retry');
  await expect(raised).rejects.toThrow('offline');
});

test.each([
  ['Try again', true],
  ['Cancel', false],
])('"%s" gives %s, and nothing else ends the question', async (button, result) => {
  const answer = alertTryAgain('Not sent', 'Check your connection.');
  fakeAlerts.dismiss();
  fakeAlerts.press(button);
  await expect(answer).resolves.toBe(result);
});
