import { requestToken } from './request-token';
import type { CardProcessor, CardProcessorSettings, ProcessorCardForm as Form } from './types';

let settings: CardProcessorSettings | undefined;

export const cardProcessor: CardProcessor = {
  async start(given) {
    settings = given;
  },
  async createToken(card) {
    if (!settings) throw new Error('The card processor was not started');
    return requestToken(settings.address, settings.publishableKey, card);
  },
};

export const ProcessorCardForm: Form = undefined;
