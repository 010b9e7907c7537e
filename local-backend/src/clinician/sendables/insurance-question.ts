/*
 * Asks for the member's insurance unless there is nothing to ask, and tells what a visit costs.
 * Both say and hear try tellOfCover first and go on only when it returns undefined. The answer's
 * own value is never read: hear looks up the insurance as it is kept by then.
 */
import type { Chat } from '../../chats/chat';
import { type Said, say } from '../../chats/say';
import { insuranceRequest } from '../../payments/insurance-request';
import { findVisitPayment } from '../../payments/ledger';
import { isCovered, paysForVisits, visitPriceText } from '../../payments/visit-payment';
import { insurances, wallets } from '../../payments/wallets';
import { CARE_TEAM } from '../lines';
import { type Sendable, words } from '../sendable';

/** The app takes the insurance itself. Whoever has one that pays, or needs none, is only told so. */
export const insuranceQuestion: Sendable = {
  name: 'insurance',
  label: 'Ask for the insurance',
  say: (chat) =>
    tellOfCover(chat) ?? [
      words(CARE_TEAM.uninsured(visitPriceText(chat.memberId))),
      say({
        type: 'question',
        subtype: 'button',
        data: {
          options: [
            {
              value: 'given',
              display: 'Add the insurance',
              valueHandler: {
                type: 'pass-through-dialog',
                data: 'payment',
                metadata: { flowName: insuranceRequest.flow },
              },
            },
            { value: 'none', display: 'Continue without insurance', secondary: true },
          ],
        },
      }),
    ],
  hear(chat) {
    const price = visitPriceText(chat.memberId);
    // Any status means that an insurance was given. It doesn't pay, or tellOfCover would have
    // answered, so the text says that it couldn't be confirmed.
    const isGiven = insurances.get(chat.memberId)?.status !== undefined;
    const text = isGiven
      ? `We couldn’t confirm that your insurance pays, so a visit costs ${price}.`
      : `Without insurance, a visit costs ${price}.`;
    return tellOfCover(chat) ?? [words(text)];
  },
};

/**
 * Undefined means that the member has to pay and no insurance covers it. Free visits are settled
 * first, so their members hear nothing of insurance.
 */
function tellOfCover(chat: Chat): Said[] | undefined {
  if (!paysForVisits(chat)) return [words(CARE_TEAM.free)];
  if (!isCovered(insurances.get(chat.memberId)?.status)) return undefined;
  const paid = findVisitPayment(wallets.get(chat.ownerId), chat.id);
  // Only a charged payment without an end of cover counts here; one that is merely held doesn't.
  const isPaidInFull = paid?.outcome === 'charged' && paid.coversUntil === undefined;
  return [
    words(CARE_TEAM.insured(visitPriceText(chat.memberId).toLowerCase())),
    ...(isPaidInFull ? [words(CARE_TEAM.insuredLater)] : []),
  ];
}
