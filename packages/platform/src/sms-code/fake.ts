import { Listeners } from '../listeners';
import type { SmsCode } from './types';

const listeners = new Listeners<string>();

export const fakeSmsCode = {
  receive(message: string) {
    listeners.emit(message);
    listeners.clear();
  },
};

export const smsCode: SmsCode = {
  listen: async (listener) => listeners.add(listener),
};
