import { screen } from '@testing-library/react-native';
import { api } from '#/drelmpy-http-api-client/src/api';
import { openScreens } from '#/navigation/src/test/render-app';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute, TEST_ROUTE } from '#/testing/src/render';
import { priceById } from '../../../../../local-backend/src/payments/prices';
import { startMembership } from '../../../../../local-backend/src/payments/subscriptions';
import { wallets } from '../../../../../local-backend/src/payments/wallets';
import { getZelkMdSubscription } from '../../services/payments/get-zelk-md-subscription';

const opens = () => renderRoute(Routes.Subscription);
const tap = async (text: string) => press(await screen.findByText(text));

beforeEach(() => logIn('ana'));

test('a membership shows its card and its renewal, which is cancelled on a page and taken up again here', async () => {
  startMembership('ana', priceById('price-membership'));
  await opens();
  expect(screen.getByText('Visa ending in 4242')).toBeOnTheScreen();
  expect(screen.getByText(/for \$29\./)).toBeOnTheScreen();
  await tap('Cancel the renewal');
  await press(screen.getByTestId('subscription.cancel.submit'));
  expect(openScreens()).toEqual([TEST_ROUTE, Routes.Subscription, Routes.WebviewModal]);

  await fetch('http://localhost:4000/pages/membership/cancel', {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: 'contact=ana@example.com',
  });
  await press(await screen.findByLabelText(/^(Back|Close)/));
  expect(screen.getByText(/does not renew/)).toBeOnTheScreen();

  await tap('Renew my membership');
  await tap('Yes');
  expect(screen.getByText('Cancel the renewal')).toBeOnTheScreen();
});

test('a membership whose renewal was refused can be paid or ended, and is said to last no longer', async () => {
  startMembership('ana', priceById('price-membership'));
  const [membership] = wallets.get('ana').subscriptions;
  membership!.current_period_end -= 40 * 24 * 60 * 60;
  await opens();
  expect(screen.getByText('Renew my membership')).toBeOnTheScreen();
  await tap('Cancel the renewal');
  expect(screen.getByText('Cancel the renewal?')).toBeOnTheScreen();
  expect(screen.queryByText(/until/)).toBeNull();
});

test('a renewal that was not taken up again says so, and the membership still ends', async () => {
  startMembership('ana', priceById('price-membership'));
  const membership = await getZelkMdSubscription();
  await api.cancelUserSubscription(membership?.id ?? '');
  await opens();
  await tap('Renew my membership');
  backend.fail('POST /main/payments', 500, { times: 1 });
  await tap('Yes');
  expect(screen.getByText('Something went wrong...')).toBeOnTheScreen();
  await tap('Ok');
  expect(screen.getByText('Renew my membership')).toBeOnTheScreen();
});

test('an employer’s plan has a name and an end, and nothing to pay or cancel', async () => {
  await api.applyVoucher('HARBOR', 'product-zelkmd');
  await opens();
  for (const text of ['Harbor Works', /pays for your membership/, /ends on/]) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect([screen.queryByText(/4242/), screen.queryByText(/renewal/i)]).toEqual([null, null]);
});

test('without a membership the screen closes and says that something went wrong', async () => {
  await opens();
  expect(openScreens()).toEqual([TEST_ROUTE, Routes.PopupModal]);
});
