import { strict as assert } from 'node:assert';
import { answers, isAbout, NO, opensChat } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

/** Up to the month of the old prescription, which is chosen next. */
export async function givesDetails(person: Person): Promise<void> {
  await person.presses('Enter the details');
  await person.types('Pharmacy name', 'Harbor Pharmacy');
  await person.types('Pharmacy address', '12 Harbor St');
  await person.types('Pharmacy phone', '6175550123');
  await person.types('Prescriber’s name', 'Ruth Lindqvist');
  await person.presses('Month of the prescription');
}

/** At the checkout, which asks for one. */
export async function choosesPharmacy(person: Person): Promise<void> {
  await person.presses('Add a pharmacy');
  await findsPharmacy(person);
}

export async function findsPharmacy(person: Person): Promise<void> {
  await person.types('Find pharmacies near...', '0213');
  await person.page.getByTestId('autocomplete_suggestion_0').click();
  await person.presses(/Maple Avenue Pharmacy/);
}

/** From the home tab to the request that a clinician reviews, with one payment for the review. */
async function renewsPrescription(person: Person): Promise<void> {
  const { page } = person;
  await person.backend.post('people/ana/pays-for-visits');
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.presses('Get a prescription');
  await person.sees('New prescription');
  await person.picture('menu');
  await person.presses('Renew a prescription');
  await person.sees('$35 for the review');
  await person.picture('landing-page');
  await person.presses('Let’s start');
  await person.picture('notice');
  await page.getByTestId('info_disclaimer_button').click();

  await isAbout(person);
  await person.sees('Which of these would you like to renew?');
  await person.presses(/^Lisinopril/);
  await person.presses(/^Cetirizine/);
  await person.picture('medications');
  await person.presses('Done');
  await answers(person, 'Before you get a medicine', NO);
  await answers(person, 'Has the dose changed', NO);

  await person.presses('Review and confirm');
  await person.sees('Add a pharmacy');
  await person.picture('checkout');
  await person.presses('Remove, Cetirizine');
  await person.presses('What’s included');
  await person.picture('review');
  await person.presses('Got it');
  await choosesPharmacy(person);
  await person.sees('60 Maple Ave Cambridge MA');
  await person.page.getByText('**** 4242').or(person.page.getByText('****4242')).first().scrollIntoViewIfNeeded();
  await person.picture('payment');
  await person.presses('Confirm');
  await person.sees('A clinician now reviews your request');
  await person.picture('sent');

  // The review that was paid includes the talk about it.
  await person.presses('Chat now');
  await person.sees('A clinician will be with you soon.');
  const ledger: Array<{ amount: number }> = await person.backend.get('payments/ana/ledger');
  assert.deepEqual(
    ledger.map(({ amount }) => amount),
    [3500],
  );
}

/** A medicine that the clinic has no record of costs nothing: a clinician talks it over, and says who can renew it. */
async function describesPrescription(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { initChatData: { type: 'renew_rx', subject: 'renew_rx' } });
  await isAbout(person);
  await person.presses('None of these');
  await person.sees('What is the medication called?');
  await person.page.getByRole('textbox').filter({ visible: true }).fill('Norethindrone');
  await person.presses(/^send/i);
  await person.sees('Before Norethindrone can be renewed, a clinician has to talk with you. That costs you nothing.');
  await givesDetails(person);
  await person.sees('Select');
  await person.picture('month');
  await person.presses('Select');
  await person.picture('details');
  await person.presses('Continue');
  await person.picture('talk');
  await person.presses('Chat with a clinician now');
  await answers(person, 'Before you get a medicine', NO);
  await answers(person, 'Do you take exactly this now?', 'No, another dose');
  await person.sees(/^I can’t renew Norethindrone from here, but Ruth Lindqvist can/);
  await person.picture('who-can');
  assert.deepEqual(await person.backend.get('payments/ana/ledger'), []);
}

/** From the search to another pharmacy, which the care plan then names. */
async function picksUpElsewhere(person: Person): Promise<void> {
  const { page } = person;
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.presses('Book a video visit');
  await page.getByTestId('intake_profile_picker').getByRole('button', { name: 'Ana' }).click();
  await person.types('Search', 'pharmacy');
  await person.presses('Another pharmacy');
  await person.presses('Choose a pharmacy');
  await findsPharmacy(person);
  await person.sees('Waiting for you there: Lisinopril.');
  await person.picture('moved');
  await person.presses('Back to home');

  await page.getByTestId('button.tab.care_plan').click();
  await person.presses('I understand');
  await person.sees(/^Maple Avenue Pharmacy/);
  await person.picture('prescription');
}

export const prescriptionJourneys: Journey[] = [
  { name: 'prescription-renewal', walk: renewsPrescription },
  { name: 'prescription-unknown', walk: describesPrescription },
  { name: 'prescription-elsewhere', edition: 'pravel', walk: picksUpElsewhere },
];
