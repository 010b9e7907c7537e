import type { CardProcessor } from './types';

/** The browser's card form is one of the backend's pages, which needs no start. */
export const cardProcessor: CardProcessor = { start: async () => {} };
