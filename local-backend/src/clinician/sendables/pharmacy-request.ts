/*
 * Asks where prescriptions should go, and passes the chosen pharmacy on to prescribing. The same
 * hear takes both buttons, and tells them apart by whether the answer holds a pharmacy's name.
 */
import type { Pharmacy } from '#/wire/src/pharmacies';
import { say } from '../../chats/say';
import { told } from '../../chats/wording';
import { sendToPharmacy, tellOfWaiting } from '../../prescribing/send-to-pharmacy';
import { script } from '../lines';
import { type Sendable, words } from '../sendable';

/** The answer names the pharmacy, and prescriptions go there from then on. */
export const pharmacyRequest: Sendable = {
  name: 'pharmacy-request',
  label: 'Ask for a pharmacy',
  say: (chat) => [
    words(told(chat, script.wherePickUp)),
    say({
      type: 'question',
      subtype: 'button',
      data: {
        options: [
          {
            value: 'chosen',
            display: 'Choose a pharmacy',
            valueHandler: { type: 'value-override-wizard', data: { subtype: 'pharmacy-picker' } },
          },
          { value: 'later', display: 'Not now', secondary: true },
        ],
      },
    }),
  ],
  hear({ ownerId, memberId }, { data }) {
    // The inner Object guards against a missing answer, the outer one against a missing value. The
    // text "later" becomes an object without StoreName, and so ends in the polite reply below.
    const chosen: Partial<Pharmacy> = Object(Object(data).value);
    const { StoreName: name, Address1: line1 = '', City: city = '', State: state = '', ZipCode: zipCode = '' } = chosen;
    if (!name) return [words('Of course. Tell me when you know.')];
    // Comes before the reply is put together, whose further lines tell of what was waiting for
    // this member.
    sendToPharmacy(ownerId, { name, line1, city, state, zipCode });
    const said = [`Thank you. Whatever I prescribe goes to ${name}.`, ...tellOfWaiting([memberId])];
    return said.map((text) => words(text));
  },
};
