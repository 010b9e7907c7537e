import type { ServerOption } from '#/wire/src/messages/question';
import { type Said, say } from '../chats/say';
import { MEMBERSHIP_PRICE } from '../payments/prices';

/** A moment's pause before the results. */
export function comparing(): Said {
  const text = { value: 'chat.comparing_answers' };
  return say({ type: 'lottie_with_text', data: { animation_source: 'SearchIcon', text } });
}

/** For a guest. */
export function signUpButton(): Said {
  const options: ServerOption[] = [
    { value: 'sign_up', valueHandler: { type: 'pass-through-dialog', data: 'phoneSignup' } },
  ];
  const display = 'Create an account to keep this chat';
  return say({ type: 'image_button', data: { display, icon: 'PellorTOSHeader', options } });
}

export function membershipOffer(): Said {
  return say({
    type: 'zelkmd_promo_card',
    data: {
      _id: 'membership_monthly',
      currency: 'usd',
      priceCents: MEMBERSHIP_PRICE,
      interval: 'month',
      intervalCount: 1,
      resolvedContent: {
        title: 'The membership',
        symbolText: '$',
        pricePerIntervalText: String(MEMBERSHIP_PRICE / 100),
        intervalText: 'a month',
        descriptionItems: ['Unlimited visits with a clinician', 'Day and night', 'Cancel at any time'],
        termsLinkText: 'Learn more',
        termsLongText:
          'The membership renews every month for **{{currency}}{{price}}** until you cancel it.\n\n' +
          'It is not health insurance. Medication and lab tests are not included.',
      },
    },
  });
}
