import type { Person } from './person';
import { webPage } from './web-page';

export const GOOD_CARD = '4242 4242 4242 4242';

/** In the app's own form. */
export async function addsCard(person: Person, number: string, picture?: string): Promise<void> {
  await person.types('Card number', number);
  await person.types('Expires (MM/YY)', '04/40');
  await person.types('Security code', '123');
  await person.types('ZIP code', '02110');
  if (picture) await person.picture(picture);
  await person.presses('Add card');
}

/** In the card processor's frame that partners' members see instead. */
export async function addsHostedCard(person: Person, picture?: string): Promise<void> {
  const frame = webPage(person).frameLocator('iframe');
  await person.types(frame.locator('#number'), GOOD_CARD);
  await person.types(frame.locator('#expiration'), '04/40');
  await person.types(frame.locator('#code'), '123');
  if (picture) await person.picture(picture);
  await person.presses(frame.getByRole('button', { name: 'Save card' }));
}

/** A partner's member, whom a clinician has asked to pay, is offered the single visit alone. */
export async function paysForOneVisit(person: Person): Promise<void> {
  await person.sees(/One visit/);
  await person.presses('Continue');
  await person.sees('Review your cart');
  await person.presses('Continue');
  await addsHostedCard(person);
  await person.sees('••••4242');
  await person.presses('Confirm');
  await person.sees('your payment has arrived');
}
