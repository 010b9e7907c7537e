import { strict as assert } from 'node:assert';
import type { Route } from 'playwright-core';
import { addsCard, addsHostedCard, GOOD_CARD } from '../harness/cards';
import { hasChat, opensChat, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';
import { opensProfileTab } from '../harness/profile-tab';

const REFUSED = '4000 0000 0000 0002';

async function chargesOf(person: Person, owner: string): Promise<string[]> {
  const ledger: Array<{ outcome: string; amount: number }> = await person.backend.get(`payments/${owner}/ledger`);
  return ledger.map(({ outcome, amount }) => `${outcome} ${amount}`);
}

/** A case that the doctor service has taken, with its menu. */
async function hasOpenVisit(person: Person, owner: string, phase: string): Promise<string> {
  await person.backend.post('clock/stop');
  const greeting = { type: 'text', data: { text: 'Your answers are with our clinicians.' } } as const;
  return hasChat(person, owner, [greeting], {
    visitType: 'virtual_doctor',
    status: phase === 'triage' ? 'pending' : 'in_progress',
    title: 'Sore throat',
    // Somebody plays the clinician who is there already.
    clinicianVisit: { phase, meanwhile: phase === 'with_clinician' ? { isPlayed: true } : {} },
  });
}

/** Without a card at first, then with one that is refused. */
async function paysForVisit(person: Person): Promise<void> {
  const chatId = await hasOpenVisit(person, 'ben', 'triage');
  await person.backend.post('people/ben/pays-for-visits');
  await person.isLoggedInAs('ben');
  await person.opensApp();
  await opensChat(person, { chatId });
  await person.presses(/Chat with a clinician now/);
  await person.sees('Which plan would you like?');
  await person.picture('offers');
  await person.presses(/One visit/);
  await person.sees('Review your cart');
  await person.picture('cart');
  await person.presses('Continue');
  await person.sees('Add a card');
  await addsCard(person, REFUSED, 'card-form');
  await person.sees('How would you like to pay?');
  await person.picture('checkout');
  await person.presses('Confirm');
  await person.sees('couldn’t charge this card');
  await person.picture('refused');
  await person.presses('Close');
  await person.presses('Edit');
  await person.sees('Your cards');
  await person.picture('cards');
  await person.presses('Add another card');
  await addsCard(person, GOOD_CARD);
  await person.sees('••••4242');
  await person.presses('Confirm');
  await person.sees('A clinician will be with you soon.');
  await person.picture('waiting');
  assert.deepEqual(await chargesOf(person, 'ben'), ['refused 3500', 'charged 3500']);
}

/**
 * From a link, with a coupon. The reply to the payment is lost for so long that the member has to ask again. The profile
 * tab, which was open before, then leads to the membership.
 */
async function buysMembership(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensProfileTab(person);
  await followsLink(person, appLink('launch_checkout=zelkmd'));
  await person.presses(/^Membership ?\$29/);
  await person.presses(/Add a coupon/);
  await person.types('Enter coupon code', 'SUMMER');
  await person.presses('Apply');
  await person.sees('The code SUMMER has expired.');
  await person.picture('coupon-refused');
  await person.types('Enter coupon code', 'WELCOME20');
  await person.presses('Apply');
  await person.sees('Coupon applied');
  await person.picture('coupon-applied');
  await person.presses('Continue');
  await person.sees('$23.20');
  await losesReplies(person, '**/cart/pay', 2);
  await person.presses('Confirm');
  await person.sees('We don’t know yet whether your payment went through');
  await person.picture('not-known');
  await person.presses('Close');
  await person.presses('Confirm');
  await person.page.getByTestId('button.tab.home').waitFor();
  assert.deepEqual(await chargesOf(person, 'ana'), ['charged 2320']);
  await opensProfileTab(person, 'Membership');
  await person.sees('You are a member');
  await person.picture('member');

  await followsLink(person, appLink('membership_action=cancel'));
  await person.sees('Cancel the renewal?');
  await person.picture('renewal');
  await person.presses('Nevermind');

  const total = { description: 'Total today', price: '$0' };
  await isLedTo(person, 'button.tab.home', 'treatment_checkout', { introText: 'Please choose a card.', total });
  await person.sees('•••• 4242');
  await person.picture('treatment');
}

/** The app is closed while the card is being charged, and opened again. */
async function restartsDuringPayment(person: Person): Promise<void> {
  const chatId = await hasOpenVisit(person, 'ana', 'triage');
  await person.backend.post('people/ana/pays-for-visits');
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId });
  await person.presses(/Chat with a clinician now/);
  await person.presses(/One visit/);
  await person.presses('Continue');
  await person.backend.plan({ path: '/payments/api/v3/users/authenticated/cart/pay', delay: 15_000, times: 2 });
  await person.presses('Confirm');
  await person.sees('We’re processing your payment');
  await person.picture('under-way');
  await person.opensApp();
  await person.sees('We’re processing your payment');
  await person.sees('Your payment went through');
  await person.picture('went-through');
  await person.presses('Ok');
  await opensChat(person, { chatId });
  await person.sees('A clinician will be with you soon.');
  assert.deepEqual(await chargesOf(person, 'ana'), ['charged 3500']);
}

/** The backend does what it is asked, but the phone never hears of it. */
async function losesReplies({ phone }: Person, path: string, times: number): Promise<void> {
  const lose = async (route: Route) => {
    await route.fetch();
    await route.abort('connectionreset');
  };
  await phone.route(path, lose, { times });
}

/** A partner's members enter their card on a page of the card processor's. */
async function paysWithHostedCard(person: Person): Promise<void> {
  const chatId = await hasOpenVisit(person, 'ben', 'with_clinician');
  await person.isLoggedInAs('ben');
  await person.opensApp();
  await opensChat(person, { chatId });
  await person.backend.post(`clinician/${chatId}/send/payment`);
  await person.sees('One visit, $35');
  await person.picture('offer');
  await person.presses('Continue');
  await person.sees('Review your cart');
  await person.presses('Continue');
  await addsHostedCard(person, 'hosted-page');
  await person.sees('••••4242');
  await person.picture('checkout');
  await person.presses('Confirm');
  await person.sees('your payment has arrived');
  await person.picture('paid');
  assert.deepEqual(await chargesOf(person, 'ben'), ['charged 3500']);
}

export const paymentJourneys: Journey[] = [
  { name: 'pay-for-visit', walk: paysForVisit },
  { name: 'pay-and-restart', walk: restartsDuringPayment },
  { name: 'pay-for-membership', walk: buysMembership },
  { name: 'pay-with-hosted-card', edition: 'pravel', walk: rightToLeft(paysWithHostedCard) },
];
