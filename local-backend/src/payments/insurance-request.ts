import type { FooterPayload } from '#/wire/src/chat';
import { InsuranceStatus } from '#/wire/src/payments';
import type { Chat } from '../chats/chat';
import { keptByOwner } from '../core/kept-by-owner';
import { insurances } from './wallets';

/** Users who have to say before a visit how the patient is insured. */
export const insuranceWanted = keptByOwner<boolean>(() => false);

/** An insurance in doubt is given too: it holds nobody up. */
export function owesInsurance({ ownerId, memberId, isUninsured }: Chat): boolean {
  return insuranceWanted.get(ownerId) && !insurances.get(memberId)?.status && !isUninsured;
}

/** Whoever was asked for an insurance, and has none that pays, pays for the visit. */
export function paysInsteadOfInsurance({ ownerId, memberId, isUninsured }: Chat): boolean {
  const status = insurances.get(memberId)?.status;
  const isRefused = status === InsuranceStatus.INACTIVE || status === InsuranceStatus.OUT_OF_NETWORK;
  return insuranceWanted.get(ownerId) && (isRefused || (!status && !!isUninsured));
}

/** The app has led the member through the question. Without an insurance on file they have none. */
export function takeInsuranceAnswer(chat: Chat): void {
  if (owesInsurance(chat)) chat.isUninsured = true;
}

/** What the chat's footer asks for. There is nothing to pay. */
export const insuranceRequest = {
  key: 'insurance_given',
  requiresPayment: true,
  cart: { items: [] },
  flow: 'data-collection',
} satisfies FooterPayload['require_payment'];
