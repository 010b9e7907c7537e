import '../routers/test/network';
import '../registrations/registrations';

import { act, render, screen } from '@testing-library/react-native';
import { fakeCardProcessor } from '#/platform/src/card-processor/fake';
import { fakeCrashReporter } from '#/platform/src/crash-reporter/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { configuration } from '#/utils/src/configuration/configuration';
import { initialisers } from '../initialisers/initialisers';
import { RootRouter } from '../routers/root-router';
import { DrelmApp } from './drelm-app';

/** What stood in the configuration when the first client read its address. */
const readAddress = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  fakeKeyValueStore.reset();
  readAddress.mockClear();
  configuration.set('ENVIRONMENT', 'integ');
  configuration.set('ZELK_API_URL', 'https://api.integ.example.com');
  initialisers['main backend'] = () => readAddress(configuration.get('ZELK_API_URL'));
});
afterEach(() => jest.useRealTimers());

async function start() {
  const router = new RootRouter();
  router.activate();
  render(<DrelmApp delegate={router.getInteractor()} />);
  await act(() => jest.advanceTimersByTimeAsync(0));
}

test('the app comes up, whichever service can not be set up', async () => {
  const failure = new Error('no such service');
  initialisers['links in texts'] = () => {
    throw failure;
  };
  await start();
  expect(screen.getByTestId('app')).toBeTruthy();
  expect(fakeCrashReporter.reports.map(({ error }) => error)).toContain(failure);
  expect(fakeCardProcessor.settings?.merchantIdentifier).toBe('merchant.identifier');
});

test.each([
  ['true', 'branch-7', 'https://api.branch-7.example.com'],
  ['true', '', 'https://api.integ.example.com'],
  ['false', 'branch-7', 'https://api.integ.example.com'],
])('where testers may choose (%s) the deployment "%s", the clients talk to %s', async (mayChoose, chosen, address) => {
  configuration.set('ZELK_ALLOW_REMOTE_INFRA_OVERRIDE', mayChoose);
  fakeKeyValueStore.items.set('remoteInfraNamespace', chosen);
  await start();
  expect(readAddress.mock.calls).toEqual([[address]]);
});
