import assert from 'node:assert/strict';
import { planOffer } from '../../local-backend/src/payments/plan-offer';
import type { Journey } from '../harness/journey';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';
import { webPage } from '../harness/web-page';

/** From the screen of the account's payments, over the page on which a renewal is cancelled. */
async function cancelsAndResumes(person: Person): Promise<void> {
  await person.backend.post('payments/ana/membership');
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await isLedTo(person, 'button.tab.home', 'membership_and_payments');
  await person.page.getByTestId('account.subscription_field').waitFor();
  await person.picture('payments');
  await person.page.getByTestId('account.subscription_field').click();
  await person.sees('Visa ending in 4242');
  await person.picture('membership');
  await person.presses('Cancel the renewal');
  await person.picture('question');
  await person.presses('Submit');
  await webPage(person).locator('#contact').fill('ana@example.com');
  await person.picture('page');
  await webPage(person).getByRole('button', { name: 'Cancel the renewal' }).click();
  await webPage(person).getByText('The renewal is cancelled').waitFor();
  await person.presses(/^(Close|Back)/);
  await person.sees('does not renew');
  await person.picture('ending');
  await person.presses('Renew my membership');
  await person.presses('Yes');
  await person.sees('Cancel the renewal');
  await person.picture('renewing');
}

/** An offer with three plans, by its route: bought with a card, or free with an employer's code. */
async function takesOffer(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  const opensOffer = () =>
    isLedTo(person, 'button.tab.home', 'offer', { metadata: { product: { _id: 'product-zelkmd' }, offer: planOffer } });
  await opensOffer();
  await person.sees('Membership for a year');
  await person.picture('offer');
  await person.presses(/^Membership \$29/);
  await person.presses('Continue');
  await person.sees('Total');
  await person.picture('offer-checkout');
  await person.page.getByTestId('confirm_payment_button').dblclick();
  await person.page.getByTestId('button.tab.home').waitFor();
  const charges: Array<{ amount: number }> = await person.backend.get('payments/ana/ledger');
  assert.deepEqual(
    charges.map(({ amount }) => amount),
    [2900],
  );

  await opensOffer();
  await person.presses('Got a coupon?');
  await person.types('Coupon (optional)', 'NOTHING');
  await person.page.keyboard.press('Enter');
  await person.sees('We do not know this code.');
  await person.picture('code-refused');
  await person.types('Coupon (optional)', 'HARBOR');
  await person.page.keyboard.press('Enter');
  await person.sees('Harbor Works');
  await person.picture('employer-code');
  await person.presses('Go on');
  await person.page.getByTestId('button.tab.home').waitFor();
}

export const membershipJourneys: Journey[] = [
  { name: 'membership', walk: cancelsAndResumes },
  { name: 'offer', walk: takesOffer },
];
