import { checkPaymentStatus } from '#/payments/src/api/payments-api';
import type { PaymentHandlerProvider } from '#/services/src/contracts/payment-handler-provider';
import type { PaymentSideEffect } from '#/services/src/contracts/payment-side-effect';
import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import { createLogger } from '#/utils/src/logging/create-logger';
import { launchCheckout } from '#/utils/src/payments/launch-checkout';
import { ChatTypes, Flow } from '#/utils/src/payments/payment-tracks';

const log = createLogger('app/src/payments/payment-requests');

const CHECK_TYPES = ['visit'];

const FLOWS: Record<string, Flow> = {
  [ChatTypes.PrimaryCare]: Flow.primary_care,
  [ChatTypes.BehavioralHealth]: Flow.mh,
};

/** A chat, or a visit that is about to begin, wants the doctor service paid. */
export const paymentHandlerProvider: PaymentHandlerProvider = {
  onPaymentRequest: (chatId, _products, chatType, _userId, memberId) => payForVisit(chatId, chatType, memberId),
};

export const paymentSideEffect: PaymentSideEffect = {
  onPaymentRequest: (chatId, chat) => payForVisit(chatId, chat.type, chat.member_id),
};

/**
 * Resolves at once for a visit that is paid: the app may have been closed between the payment and the answer to the chat.
 * Else the member chooses between this visit and the membership. Rejects when they leave without paying.
 */
async function payForVisit(chatId: string, chatType: string, memberId: string | undefined): Promise<void> {
  if (await isPaid(chatId, chatType, memberId)) return;
  await launchCheckout({
    paymentTrack: PaymentTrack.paywall,
    memberId,
    metadata: { flowName: FLOWS[chatType] ?? Flow.acute, chatId, chatType, checkTypes: CHECK_TYPES },
  });
}

async function isPaid(chatId: string, chatType: string, zelkMemberId: string | undefined): Promise<boolean> {
  try {
    return !!(await checkPaymentStatus({ chatId, zelkMemberId, chatType, checkTypes: CHECK_TYPES })).window;
  } catch (error) {
    // The checkout asks again before anything is charged.
    log.warn('The payment status is unknown', error);
    return false;
  }
}
