import { fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { clock } from '../../../../local-backend/src/core/clock';
import { createInvoice } from '../../../../local-backend/src/payments/invoices';
import { insurances, wallets } from '../../../../local-backend/src/payments/wallets';
import { checkPaymentStatus } from '../api/payments-api';

const STATUS = 'POST /payments/api/v3/users/authenticated/payment-status';

const VISIT = {
  paymentTrack: PaymentTrack.paywall,
  metadata: { flowName: 'acute', chatId: 'chat-clinician-active', chatType: 'acute', checkTypes: ['visit'] },
};
const MEMBERSHIP = {
  paymentTrack: PaymentTrack.membership,
  metadata: { flowName: 'membership', chatType: 'acute', checkTypes: ['membership'] },
};

/** Every two choices, with the way back from each screen and with checks that fail until the member goes on without. */
const roadsThrough = (offers: string[]) =>
  offers.flatMap((first) =>
    offers.flatMap((second) => [
      { first, turn: 'the cart', second, failures: 0 },
      { first, turn: 'the checkout', second, failures: 0 },
      { first, turn: 'the checkout', second, failures: 2 },
    ]),
  );

const pressText = async (text: string) => press(await screen.findByText(text));
const goesBack = () => settle(handleHardwareBack);

/** The prices on the screen, without those that are struck through. */
const amounts = () => screen.queryAllByText(/^\$[\d.]+$/).map(({ props }) => Number(String(props.children).slice(1)));

/** What the member has been told when they press "Confirm": by the cart how often it is paid, by the checkout how much. */
async function readsOn(): Promise<string> {
  await screen.findByText('Review your cart');
  const period = ['monthly', 'yearly'].find((word) => screen.queryByText(new RegExp(`^${word} price`, 'i'))) ?? 'once';
  await pressText('Continue');
  await screen.findByText('Confirm');
  const isChargedLater = screen.queryByText(/^We hold/) !== null;
  const [amount = 0] = amounts();
  return `${isChargedLater ? 'held' : 'charged'} ${amount * 100} ${period}`;
}

function paid(): string[] {
  const { ledger, subscriptions } = wallets.get('ana');
  const period = { month: 'monthly', year: 'yearly' }[String(subscriptions[0]?.interval)] ?? 'once';
  return ledger.map(({ outcome, amount }) => `${outcome} ${amount} ${period}`);
}

describe.each([
  ['an insured member', VISIT, 'active', ['One visit', 'Membership']],
  ['a member without an insurance', VISIT, undefined, ['One visit', 'Membership']],
  ['whoever comes for the membership', MEMBERSHIP, 'active', ['Membership', 'Membership for a year']],
] as const)('%s', (_, request, status, offers) => {
  test.each(roadsThrough([...offers]))(
    'who leaves "$first" at $turn for "$second", after $failures failed checks, pays what is shown',
    async ({ first, turn, second, failures }) => {
      insurances.set('ana-member', status && { status });
      await logIn('ana');
      await renderRoute(Routes.Payment, { ...request, onDone: jest.fn(), onCancel: jest.fn() });
      await pressText(first);
      await screen.findByText('Review your cart');
      if (turn === 'the checkout') {
        await pressText('Continue');
        await screen.findByText('Confirm');
        await goesBack();
        await screen.findByText('Review your cart');
      }
      await goesBack();
      backend.fail(STATUS, 500, { times: failures });
      await pressText(second);
      if (failures) for (const answer of ['Try again', 'Continue']) await pressText(answer);

      const told = await readsOn();
      await pressText('Confirm');
      expect(paid()).toEqual([told]);
    },
  );
});

const VISIT_TITLE = { title: 'Urgent care visit' };

test.each<[string, status: object, charged: string]>([
  ['says that nothing has to be paid, and not by what', { requiresPayment: false }, 'charged 3500 once'],
  ['names no price for the insurance', { requiresPayment: true, insuranceStatus: 'inactive' }, 'charged 3500 once'],
  [
    'estimates nothing where the insurance pays all',
    { requiresPayment: true, insuranceStatus: 'active', insuranceWithoutPayment: true },
    'charged 3500 once',
  ],
  [
    'names a cart of its own, and not what it cost before',
    { requiresPayment: false, cart: { items: [{ id: 'invoice-rest', amount: 1500, resolvedContent: VISIT_TITLE }] } },
    'charged 1500 once',
  ],
])('a payment status that %s charges what the checkout says', async (_, body, charged) => {
  wallets.get('ana').invoices.push({ ...createInvoice('price-medication', undefined), id: 'invoice-rest' });
  await logIn('ana');
  backend.fail(STATUS, 200, { body });
  await renderRoute(Routes.Payment, { ...VISIT, onDone: jest.fn(), onCancel: jest.fn() });
  await pressText('One visit');
  const told = await readsOn();
  await pressText('Confirm');
  expect([told, paid()]).toEqual([charged, [charged]]);
});

describe('a month or a year later', () => {
  const codes = [undefined, 'WELCOME20', 'FREEVISIT'];
  const purchases = ['Membership', 'Membership for a year'].flatMap((offer) => codes.map((code) => ({ offer, code })));

  test.each(purchases)('$offer with the coupon $code costs what cart and checkout have announced', async (purchase) => {
    await logIn('ana');
    await renderRoute(Routes.Payment, { ...MEMBERSHIP, onDone: jest.fn(), onCancel: jest.fn() });
    await pressText(purchase.offer);
    await screen.findByText('Review your cart');
    if (purchase.code) {
      await pressText('Add a coupon +');
      fireEvent.changeText(screen.getByLabelText('Enter coupon code'), purchase.code);
    }
    const text = String(screen.getByText(/^Then /).props.children);
    await pressText('Continue');
    await screen.findByText('Confirm');
    expect(screen.getByText(purchase.offer)).toBeOnTheScreen();
    expect(screen.getByText(text)).toBeOnTheScreen();
    const due = amounts().at(-1);
    await pressText('Confirm');

    const [, price, date] = /^Then \$(\d+) a \w+ from (.*), until you cancel\.$/.exec(text) ?? [];
    clock.advance(Date.parse(String(date)) - clock.now());
    expect(wallets.get('ana').ledger).toHaveLength(1);
    clock.advance(24 * 60 * 60 * 1000);
    expect(wallets.get('ana').ledger.map(({ amount }) => amount / 100)).toEqual([due, Number(price)]);
  });
});

test('a partner’s member is offered the visit alone', async () => {
  fakeConfiguration.switchEdition('wendril');
  await logIn('ana');
  await renderRoute(Routes.Payment, { ...VISIT, onDone: jest.fn(), onCancel: jest.fn() });
  await pressText('Continue');
  await screen.findByText('Review your cart');
  expect(screen.queryByText(/^Then |Membership/)).toBeNull();
});

test('a clinician’s request doesn’t tell the kind of the visit; cart and checkout name it all the same', async () => {
  insurances.set('ana-member', { status: 'active' });
  await logIn('ana');
  const { cart } = await checkPaymentStatus(VISIT.metadata);
  const metadata = { ...VISIT.metadata, chatType: '', cart };
  const paymentTrack = PaymentTrack.cart;
  await renderRoute(Routes.Payment, { paymentTrack, metadata, onDone: jest.fn(), onCancel: jest.fn() });
  expect(await screen.findByText('Urgent care visit')).toBeOnTheScreen();
  await pressText('Continue');
  await screen.findByText('How would you like to pay?');
  expect(screen.getByText('Urgent care visit')).toBeOnTheScreen();
});

const DAY = 24 * 60 * 60 * 1000;

test.each(['zelk', 'wendril'] as const)(
  '%s: another visit in the same chat costs what its cart says, with a coupon or without one',
  async (edition) => {
    fakeConfiguration.switchEdition(edition);
    await logIn('ana');
    clock.stop();
    const request = { ...VISIT, onDone: jest.fn(), onCancel: jest.fn() };
    await renderRoute(Routes.Payment, request);
    for (const code of [undefined, 'WELCOME20', undefined]) {
      await pressText(edition === 'zelk' ? 'One visit' : 'Continue');
      await screen.findByText('Review your cart');
      if (code) {
        await pressText('Add a coupon +');
        fireEvent.changeText(screen.getByLabelText('Enter coupon code'), code);
      }
      const told = await readsOn();
      await pressText('Confirm');
      expect(paid().at(-1)).toBe(told);
      await backend.control('POST /clinician/chat-clinician-active/end');
      clock.advance(4 * DAY);
      await settle(() => NavService.navigate(Routes.Payment, request));
    }
    expect(paid()).toEqual(['charged 3500 once', 'charged 2800 once', 'charged 3500 once']);
  },
);
