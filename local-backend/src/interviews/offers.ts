import type { ImageButtonMessage, LottieWithTextMessage, PromoCardMessage } from '#/wire/src/messages/plugins';
import { MEMBERSHIP_PRICE } from '../payments/prices';
import type { Said } from './script';

/** A moment's pause before the results. */
export function comparing(): Said {
  const data = { animation_source: 'SearchIcon', text: { value: 'chat.comparing_answers' } };
  return { type: 'lottie_with_text', data } satisfies LottieWithTextMessage;
}

/** For a guest. */
export function signUpButton(): Said {
  const options = [{ value: 'sign_up', valueHandler: { type: 'pass-through-dialog', data: 'phoneSignup' } }];
  const data = { display: 'Create an account to keep this chat', icon: 'PellorTOSHeader', options };
  return { type: 'image_button', data } satisfies ImageButtonMessage;
}

export function membershipOffer(): Said {
  const data = {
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
  } satisfies PromoCardMessage['data'];
  return { type: 'zelkmd_promo_card', data };
}
