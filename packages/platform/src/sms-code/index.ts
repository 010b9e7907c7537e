import type { SmsCode } from './types';

export const smsCode: SmsCode = {
  listen: async () => undefined,
};
