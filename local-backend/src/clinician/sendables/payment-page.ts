import { say } from '../../chats/say';
import { findVisitPayment } from '../../payments/ledger';
import { wallets } from '../../payments/wallets';
import { type Sendable, words } from '../sendable';

/** Where the footer can't ask for the payment, a page over the chat does. */
export const paymentPage: Sendable = {
  name: 'payment',
  label: 'Page: payment for the visit',
  say: () => [say({ type: 'sdk_zelk_md_payments', data: { products: [{ id: 'ZelkMD' }] } })],
  hear({ id, ownerId, messages }, { question_info }) {
    const payment = findVisitPayment(wallets.get(ownerId), id);
    // The receipt says what that means.
    if (payment?.outcome === 'held') return [];
    const asked = messages.find(({ _id }) => _id === question_info?.question_id);
    // Nothing is due with a coupon for all of it, and where the app answers by itself.
    const isPaidNow = payment?.amount && payment.at >= (asked?.timestamp ?? 0);
    return [words(isPaidNow ? 'Thank you, your payment has arrived.' : 'There is nothing more to pay for your visit.')];
  },
};
