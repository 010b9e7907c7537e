import type { CardProcessor } from './types';

export const cardProcessor: CardProcessor = {
  start: async (publishableKey, merchantIdentifier) => {
    const { initStripe } = await import('@stripe/stripe-react-native');
    await initStripe({ publishableKey, merchantIdentifier });
  },
};
