/*
 * Renders the app for a logged-in member, brings about one situation and then lets the page's code
 * go missing twice. Either the page has reloaded unasked, or an alert leaves the choice to the
 * member.
 */
import { NavService } from '#/navigation/src/nav-service';
import { keepAttempt } from '#/payments/src/charging/payment-attempts';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeAppCode } from '#/platform/src/app-code/fake';
import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { renderApp } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';

const attempt = { kind: 'offer', order: { itemId: '1', productId: '1' }, key: 'key', since: Date.now() } as const;

test.each<[situation: string, arrive: () => void, isSafe: boolean]>([
  ['at home', () => {}, true],
  ['with words in a field', () => (fakeAppCode.hasTypedText = true), false],
  ['in a checkout', () => NavService.navigate(Routes.Payment, { paymentTrack: PaymentTrack.paymentMethods }), false],
  ['during a payment', () => keepAttempt(attempt), false],
  ['for the second time in one release', () => (fakeAppCode.wasReloaded = true), false],
])(
  'a page whose code is gone reloads by itself where nothing is lost, else the member decides: %s',
  async (_, arrive, isSafe) => {
    await logIn('ana');
    await renderApp();
    // The situation has to exist before the code goes, because openNewRelease looks at it when it
    // runs.
    await settle(arrive);
    await settle(fakeAppCode.goes);
    // Other scripts of the same screen are missing, too.
    await settle(fakeAppCode.goes);
    expect(fakeAppCode.reloads).toBe(isSafe ? 1 : 0);
    if (isSafe) return;
    // The array must match in length: the second loss adds no alert while the first still waits
    // for an answer.
    expect(fakeAlerts.open).toMatchObject([{ title: 'There is a new version' }]);
    // The button calls reload, not reloadOnce, so it also works after an earlier reload.
    await settle(() => fakeAlerts.press('Reload'));
    expect(fakeAppCode.reloads).toBe(1);
  },
);
