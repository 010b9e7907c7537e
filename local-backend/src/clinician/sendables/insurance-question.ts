import type { Chat } from '../../chats/chat';
import { say } from '../../chats/say';
import { insuranceRequest } from '../../payments/insurance-request';
import { isCovered, visitPriceText } from '../../payments/visit-payment';
import { insurances } from '../../payments/wallets';
import { CARE_TEAM } from '../lines';
import { type Sendable, words } from '../sendable';

/** The app takes the insurance itself, and says whether it pays. Nobody is asked for another one than that. */
export const insuranceQuestion: Sendable = {
  name: 'insurance',
  label: 'Ask for the insurance',
  say: (chat) =>
    tellOfInsurance(chat) ?? [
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
  hear: (chat) =>
    tellOfInsurance(chat) ?? [words(`Without insurance, a visit costs ${visitPriceText(chat.memberId)}.`)],
};

function tellOfInsurance({ memberId }: Chat) {
  if (!isCovered(insurances.get(memberId)?.status)) return undefined;
  return [words(CARE_TEAM.insured(visitPriceText(memberId).toLowerCase()))];
}
