import { Platform, Share } from 'react-native';
import type { Sharing } from './types';

export const sharing: Sharing = {
  async share({ title, message, subject, url }) {
    // Android's sheet takes no address of its own: it belongs into the text.
    const text = Platform.OS === 'android' ? [message, url].filter(Boolean).join(' ') : (message ?? '');
    const { action } = await Share.share({ title, message: text, url }, { subject, dialogTitle: title });
    return action === Share.sharedAction;
  },
  async shareFile(path, mimeType) {
    const { shareAsync } = await import('expo-sharing');
    await shareAsync(path, { mimeType });
  },
};
