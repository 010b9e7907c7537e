import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import type { FooterPayload } from '#/wire/src/chat';
import { launchCheckout } from './launch-checkout';
import type { DeliveryPreference } from './payment-tracks';

export type CartRequest = Pick<
  NonNullable<FooterPayload['require_payment']>,
  'cart' | 'check_types' | 'visit_subtype' | 'chat_type' | 'flow'
>;

/**
 * Opens the checkout of what a chat asks the member to pay for its patient. Resolves with how they want a medicine
 * delivered, and rejects when they leave without paying.
 */
export function navigateToCart(
  chatId: string,
  request: CartRequest,
  memberId?: string,
): Promise<DeliveryPreference | undefined> {
  const { cart, check_types, visit_subtype, chat_type, flow } = request;
  return launchCheckout({
    shouldContinueToCheckout: true,
    paymentTrack: flow === 'data-collection' ? PaymentTrack.dataCollection : PaymentTrack.cart,
    memberId,
    metadata: {
      flowName: flow ?? 'acute',
      cart,
      chatType: chat_type,
      visitSubType: visit_subtype,
      checkTypes: check_types,
      chatId,
    },
  });
}
