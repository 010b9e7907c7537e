import { getStripeCustomer } from '../services/payments/get-stripe-customer';

/** Makes the member known at the card processor, so that the first payment finds them there. */
export async function setupPayments(): Promise<void> {
  await getStripeCustomer();
}
