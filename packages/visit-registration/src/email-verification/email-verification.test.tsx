/*
 * Runs the email stage through the rendered pre-visit route against a test backend. Each test sets
 * the account's email state before logging in, sets the partner type, opens the route and presses
 * Continue to reach the screen. Between them they cover polling after a failed request, correcting
 * an address, and entering a first one.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { fakeIdentityInquiry } from '#/platform/src/identity-inquiry/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';

const ACCOUNT = 'GET /account/api/v2/accounts/authenticated/user';

test('an address that is confirmed after a lost request leads on by itself, once', async () => {
  await backend.control('POST /people/ben/email-unconfirmed');
  // A partner's own members come with a confirmed address; he began as a guest there.
  await logIn('ben');
  configuration.set('PARTNER_TYPE', 'pravel');
  await renderRoute(Routes.PreVisitPrep, { chatId: 'chat-of-ben' });
  const goOn = await screen.findByText('Continue');
  // Timeouts are moved by hand from here on, while setImmediate and nextTick stay real so that
  // asynchronous work can still finish.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] });
  await press(goOn);
  screen.getByText(/We sent a link to ben@example.com/);

  backend.fail(ACCOUNT, 'offline', { times: 1 });
  // 75 seconds is the watcher's pause, so this brings on the next check, the one that fails. The
  // watch has to survive it for the later rounds to find the confirmed address.
  await settle(() => jest.advanceTimersByTime(75_000));
  await press(screen.getByText('Resend link'));
  await settle(() => Container.getInstance(Ids.SignupEmailUtil).confirmEmailAssociation('123456', 'ben@example.com'));
  await settle(() => jest.advanceTimersByTime(75_000));
  // A further round after the confirmation: had the polling gone on, the stage would be completed
  // a second time and the count below would be 2.
  await settle(() => jest.advanceTimersByTime(75_000));
  const completed = backend.requests('PATCH /flow-manager/flow/intake/*').map(({ body }) => Object(body).steps);
  expect(completed.filter((steps) => 'verify-email' in steps)).toHaveLength(1);
  jest.useRealTimers();
});

test('a mistyped address is corrected where it is shown', async () => {
  await backend.control('POST /people/ben/email-unconfirmed');
  await logIn('ben');
  configuration.set('PARTNER_TYPE', 'pravel');
  await renderRoute(Routes.PreVisitPrep, { chatId: 'chat-of-ben' });
  await press(await screen.findByText('Continue'));
  fireEvent.changeText(await screen.findByDisplayValue('ben@example.com'), 'ben@home.example');
  await press(screen.getByText('Send link'));
  screen.getByText(/We sent a link to ben@home.example/);
});

test('whoever has given no address is asked for one, and gets the link there', async () => {
  await backend.control('POST /people/ben/no-email');
  await logIn('ben');
  configuration.set('PARTNER_TYPE', 'pravel');
  await renderRoute(Routes.PreVisitPrep, { chatId: 'chat-of-ben' });
  await press(await screen.findByText('Continue'));
  const field = await screen.findByLabelText('Email address');
  // 'ben@home' does not pass isValidEmail, so the error shows and no link is requested.
  fireEvent.changeText(field, 'ben@home');
  await press(screen.getByText('Send link'));
  screen.getByText(/Enter a valid email address/);
  fireEvent.changeText(field, 'ben@home.example');
  await press(screen.getByText('Send link'));
  screen.getByText(/We sent a link to ben@home.example/);
  await settle(() => Container.getInstance(Ids.SignupEmailUtil).confirmEmailAssociation('123456', 'ben@home.example'));
  // The watcher also checks when the app becomes active, so this test needs no fake clock.
  await settle(() => fakeAppState.change('active'));
  expect(fakeIdentityInquiry.started).toHaveLength(1);
});
