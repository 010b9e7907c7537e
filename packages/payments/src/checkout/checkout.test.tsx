import { act, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeCardProcessor } from '#/platform/src/card-processor/fake';
import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';

const GOOD = '4242 4242 4242 4242';
const REFUSED = '4000 0000 0000 0002';
const PAY = 'POST /payments/api/v3/users/authenticated/cart/pay';

let outcomes: string[];

async function openCheckout(person: string, paymentTrack: PaymentTrack = PaymentTrack.paywall) {
  await logIn(person);
  outcomes = [];
  await renderRoute(Routes.Payment, {
    paymentTrack,
    metadata: { flowName: 'acute', chatType: 'acute', checkTypes: ['visit'] },
    onDone: () => outcomes.push('done'),
    onCancel: () => outcomes.push('left'),
  });
}

const pressText = async (text: string | RegExp) => press(await screen.findByText(text));
const choose = async (offer: RegExp) => press(await screen.findByLabelText(offer));

async function ledgerOf(person: string) {
  const entries = await backend.control<Array<{ outcome: string; amount: number; card?: string }>>(
    `GET /payments/${person}/ledger`,
  );
  return entries.map(({ outcome, amount, card }) => `${outcome} ${amount} ${card}`);
}

async function addsCard(number: string) {
  await screen.findByTestId('card-form');
  await settle(() => fakeCardProcessor.type(number));
  await pressText('Add card');
}

test('a member without a card chooses a visit, adds a card, pays once and is back', async () => {
  await openCheckout('ben');
  await choose(/One visit/);
  await pressText('Continue');
  await addsCard(GOOD);
  expect(await screen.findByText('••••4242')).toBeOnTheScreen();
  expect(screen.getByText('$35')).toBeOnTheScreen();
  const confirm = screen.getByText('Confirm');
  await settle(() => {
    press(confirm);
    press(confirm);
  });
  expect(outcomes).toEqual(['done']);
  expect(NavService.getCurrentRouteName()).toBe('Test');
  expect(await ledgerOf('ben')).toEqual(['charged 3500 Visa 4242']);
});
