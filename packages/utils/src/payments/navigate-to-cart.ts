import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import { Routes } from '#/services/src/routes';
import type { FooterPayload } from '#/wire/src/chat';
import { inThisSession } from '../async/session-scope';

export type CartRequest = Pick<
  NonNullable<FooterPayload['require_payment']>,
  'cart' | 'check_types' | 'visit_subtype' | 'chat_type' | 'flow'
>;

/**
 * Opens the checkout of what a chat asks the member to pay. Rejects when the member leaves without paying; after a logout
 * nobody is left to hear of it.
 */
export async function navigateToCart(chatId: string, request: CartRequest): Promise<unknown> {
  const { cart, check_types, visit_subtype, chat_type, flow } = request;
  const isSameSession = inThisSession();
  try {
    return await launchScreen<unknown>(({ resolve, reject }) => {
      NavService.navigate(Routes.Payment, {
        shouldContinueToCheckout: true,
        paymentTrack: flow === 'data-collection' ? PaymentTrack.dataCollection : PaymentTrack.cart,
        metadata: {
          flowName: flow ?? 'acute',
          cart,
          chatType: chat_type,
          visitSubType: visit_subtype,
          checkTypes: check_types,
          chatId,
        },
        onDone: resolve,
        onCancel: reject,
      });
    }, 'canceled payment');
  } catch (reason) {
    if (!isSameSession()) return new Promise(() => {});
    throw reason;
  }
}
