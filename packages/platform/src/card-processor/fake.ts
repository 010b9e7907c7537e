import type { CardProcessor } from './types';

export const fakeCardProcessor = {
  settings: undefined as { publishableKey: string; merchantIdentifier: string } | undefined,
};

export const cardProcessor: CardProcessor = {
  start: async (publishableKey, merchantIdentifier) => {
    fakeCardProcessor.settings = { publishableKey, merchantIdentifier };
  },
};
