import assert from 'node:assert/strict';
import { isWithClinician } from '../harness/chat';
import type { Journey } from '../harness/journey';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';

/** The clinician asks for it: near a ZIP code at first, then the one on file. */
async function choosesPharmacy(person: Person): Promise<void> {
  const { send } = await isWithClinician(person);
  await send('pharmacy-request');
  await person.presses('Choose a pharmacy');
  await person.sees('Skip for now');
  await person.picture('search');
  await person.types('Find pharmacies near...', '0213');
  await person.page.getByTestId('autocomplete_suggestion_0').waitFor();
  await person.picture('suggestions');
  await person.page.getByTestId('autocomplete_suggestion_0').click();
  await person.sees('Maple Avenue Pharmacy');
  await person.picture('pharmacies');
  await person.presses(/Harbor Pharmacy/);
  await person.sees('Whatever I prescribe goes to Harbor Pharmacy.');

  await isLedTo(person, 'chatList', 'pharmacy_picker', {});
  await person.sees('Your pharmacy');
  await person.picture('own-pharmacy');
  await person.presses(/Harbor Pharmacy/);
  await person.page.getByAltText('Harbor Pharmacy').or(person.page.getByTitle('Harbor Pharmacy')).first().waitFor();
  await person.picture('map');
}

/** A checkout that ships, by its route. The address is not saved at first, and then a pharmacy takes its place. */
async function entersAddress(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  const metadata = { flowName: 'acute', chatType: 'acute' };
  await isLedTo(person, 'button.tab.home', 'payment', { paymentTrack: 'shipping_checkout', metadata });
  await person.presses(/One visit/);
  await person.sees('What’s your shipping address?');
  await person.picture('address');
  await person.types('Address', '48 Maple');
  await person.page.getByTestId('autocomplete_suggestion_0').click();
  await person.types('Apt / Floor / Unit', '3B');
  await person.losesConnection();
  await person.presses('Continue');
  await person.sees('Your address was not saved');
  await person.picture('not-saved');
  await person.isConnectedAgain();
  await person.presses('Continue');
  await person.sees('Review your cart');
  await person.presses(/^Back/);
  await person.sees('48 Maple Ave,3B');
  await person.picture('stored');
  await person.presses('Select a pharmacy');
  await person.sees('Continue with pharmacy pick up?');
  await person.picture('pick-up');
  await person.presses('Continue to pick up');
  await person.types('Find pharmacies near...', '02110');
  await person.page.getByTestId('autocomplete_suggestion_0').click();
  await person.presses(/Harbor Pharmacy/);
  await person.sees('Review your cart');
  await person.presses('Continue');
  await person.presses('Confirm');
  await person.page.getByTestId('button.tab.home').waitFor();
  const charges: Array<{ amount: number }> = await person.backend.get('payments/ana/ledger');
  assert.deepEqual(
    charges.map(({ amount }) => amount),
    [3500],
  );
}

export const pharmacyJourneys: Journey[] = [
  { name: 'pharmacy', walk: choosesPharmacy },
  { name: 'shipping-address', walk: entersAddress },
];
