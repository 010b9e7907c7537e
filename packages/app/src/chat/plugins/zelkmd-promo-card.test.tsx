import { screen } from '@testing-library/react-native';
import type { BubbleProps } from '#/chat/src/chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '#/chat/src/constants';
import { logIn } from '#/testing/src/app';
import { renderScreen } from '#/testing/src/render';
import type { OfferItem } from '#/wire/src/payments';
import { ZelkMdPromoCard } from './zelkmd-promo-card';

const offer: OfferItem = {
  _id: 'quarterly',
  currency: 'usd',
  priceCents: 2850,
  interval: 'month',
  intervalCount: 3,
  resolvedContent: {
    title: 'Membership',
    symbolText: '{{currency}}',
    pricePerIntervalText: '{{price_per_interval}}',
    intervalText: 'a {{interval}}',
  },
};

beforeEach(() => logIn('ana'));

test.each([
  [undefined, ['$9.50', 'a month', 'You pay $28.50 today']],
  [0, ['Your first month is free', 'After that $9.50 a month']],
  [1900, ['To begin with', '$28.50', '$19', 'After that $9.50 a month']],
])('an offer with a prepaid price of %s shows its own price block', async (prePayPriceCents, texts) => {
  const props = { data: { ...offer, prePayPriceCents } } as BubbleProps<typeof UICanvasTypes.ZelkMD_PROMO_CARD>;
  await renderScreen(<ZelkMdPromoCard {...props} />);
  expect(screen.getByTestId('zelkmd_promo_card')).toHaveTextContent(
    `MembershipThis is not insurance.${texts.join('')}`,
  );
});
