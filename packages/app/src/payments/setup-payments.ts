import { awaitPayments } from '#/payments/src/charging/pay';
import { getStripeCustomer } from '../services/payments/get-stripe-customer';

/**
 * Tells what became of a payment during which the app was closed. Makes the member known at the card processor, so that
 * the first payment finds them there.
 */
export async function setupPayments(): Promise<void> {
  await Promise.all([awaitPayments(), getStripeCustomer()]);
}
