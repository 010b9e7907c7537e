import { Platform } from 'react-native';
import type { SmsCode } from './types';

export const smsCode: SmsCode = {
  async listen(listener) {
    if (Platform.OS !== 'android') return undefined;
    const { activateOtpListener, TIMEOUT_MESSAGE } = await import('react-native-otp-auto-verify');
    const subscription = await activateOtpListener((message) => {
      subscription.remove();
      if (message !== TIMEOUT_MESSAGE) listener(message);
    });
    return subscription;
  },
};
