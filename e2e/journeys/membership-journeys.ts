import assert from 'node:assert/strict';
import { planOffer } from '../../local-backend/src/payments/plan-offer';
import type { Journey } from '../harness/journey';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';
import { opensProfileTab } from '../harness/profile-tab';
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

/** From the membership's own page, which changes at once. Then the card that pays for it is to go. */
async function cancelsOnPage(person: Person): Promise<void> {
  await person.backend.post('payments/ana/membership');
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensProfileTab(person, 'Membership');
  await person.presses('Cancel membership');
  await person.presses('Yes');
  await person.sees('Your membership is ending');
  await person.picture('page-ending');
  await person.presses('Stay a member');
  await person.presses('Yes');
  await person.sees('You are a member');
  await person.goesBack();
  await opensProfileTab(person, 'Payment method');
  await person.presses(/^Remove card/);
  await person.sees(/^It pays for your membership/);
  await person.picture('remove-card');
  await person.presses('Remove');
  await person.page.getByLabel('Card number').pressSequentially('5555555555554444');
  assert.equal(await person.page.getByLabel('Card number').inputValue(), '5555 5555 5555 4444');
  await person.types(/^Expires/, '1235');
  await person.types('Security code', '123');
  await person.page.getByLabel('ZIP code').pressSequentially('02110');
  await person.presses('Add card');
  await person.sees('••••4444');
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
  { name: 'membership-page', walk: cancelsOnPage },
  { name: 'offer', walk: takesOffer },
];
