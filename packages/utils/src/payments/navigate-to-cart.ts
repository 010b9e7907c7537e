import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import type { FooterPayload } from '#/wire/src/chat';
import { launchCheckout } from './launch-checkout';

export type CartRequest = Pick<
  NonNullable<FooterPayload['require_payment']>,
  'cart' | 'check_types' | 'visit_subtype' | 'chat_type' | 'flow'
>;

/** Opens the checkout of what a chat asks the member to pay for its patient. Rejects when the member leaves without paying. */
export function navigateToCart(chatId: string, request: CartRequest, memberId?: string): Promise<void> {
  const { cart, check_types, visit_subtype, chat_type, flow } = request;
  return launchCheckout({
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
