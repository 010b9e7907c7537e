import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';
import { getNewLink } from './followed-link';
import type { Links } from './types';

export const links: Links = {
  getInitialURL: getNewLink,
  addListener: (listener) => Linking.addEventListener('url', ({ url }) => listener(url)),
  canOpenURL: (url) => Linking.canOpenURL(url),
  openURL: (url) => Linking.openURL(url),
  async canOpenBrowser() {
    if (Platform.OS === 'ios') return true;
    const { browserPackages } = await getCustomTabsSupportingBrowsersAsync();
    return browserPackages.length > 0;
  },
  async openBrowser(url) {
    await openBrowserAsync(url);
  },
  openSettings: () => Linking.openSettings(),
  async openMailApp() {
    const { openInbox } = await import('react-native-email-link');
    await openInbox();
  },
};
