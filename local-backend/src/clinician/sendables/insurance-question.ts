import { say } from '../../chats/say';
import { insuranceRequest } from '../../payments/insurance-request';
import { isCovered, visitPriceText } from '../../payments/visit-payment';
import { insurances } from '../../payments/wallets';
import { CARE_TEAM } from '../lines';
import { type Sendable, words } from '../sendable';

/** The app takes the insurance itself, and says whether it pays. */
export const insuranceQuestion: Sendable = {
  name: 'insurance',
  label: 'Ask for the insurance',
  say: ({ memberId }) => [
    words(CARE_TEAM.uninsured(visitPriceText(memberId))),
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
  hear({ memberId }) {
    const price = visitPriceText(memberId);
    const isInsured = isCovered(insurances.get(memberId)?.status);
    return [words(isInsured ? CARE_TEAM.insured(price.toLowerCase()) : `Without insurance, a visit costs ${price}.`)];
  },
};
