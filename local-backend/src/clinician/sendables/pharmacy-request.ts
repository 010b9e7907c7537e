import { say } from '../../chats/say';
import { type Sendable, words } from '../sendable';

/** The answer names the pharmacy, and prescriptions go there from then on. */
export const pharmacyRequest: Sendable = {
  name: 'pharmacy-request',
  label: 'Ask for a pharmacy',
  askedFor: /\bpharmac(y|ies)\b/i,
  say: () => [
    words('Where would you like to pick up your medication?'),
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
  hear(_, { data }) {
    const { StoreName: name }: { StoreName?: string } = Object(Object(data).value);
    const text = name ? `Thank you. Whatever I prescribe goes to ${name}.` : 'Of course. Tell me when you know.';
    return [words(text)];
  },
};
