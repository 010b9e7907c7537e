import type { FooterPayload } from '#/wire/src/chat';
import type { Chat } from '../chats/chat';
import { keptByOwner } from '../core/kept-by-owner';
import { insurances } from './wallets';

/** Users who have to say before a visit how the patient is insured. */
export const insuranceWanted = keptByOwner<boolean>(() => false);

/** An insurance in doubt is given too: it holds nobody up. */
export function owesInsurance({ ownerId, memberId }: Chat): boolean {
  return insuranceWanted.get(ownerId) && !insurances.get(memberId)?.status;
}

/** What the chat's footer asks for. There is nothing to pay. */
export const insuranceRequest: FooterPayload['require_payment'] = {
  key: 'insurance_given',
  requiresPayment: true,
  cart: { items: [] },
  flow: 'data-collection',
};
