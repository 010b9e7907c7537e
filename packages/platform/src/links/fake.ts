import { Listeners } from '../listeners';
import type { Links } from './types';

const listeners = new Listeners<string>();

export const fakeLinks = {
  initialURL: null as string | null,
  /** Addresses that reached another app, oldest first. */
  opened: [] as string[],
  hasBrowser: true,
  openedInBrowser: [] as string[],
  settingsOpened: 0,
  hasMailApp: true,
  mailAppOpened: 0,
  /** Whether some app on the phone opens the address. */
  canOpen: (_url: string): boolean => true,
  /** A link opens the running app. */
  receive(url: string) {
    listeners.emit(url);
  },
  reset() {
    listeners.clear();
    Object.assign(fakeLinks, {
      initialURL: null,
      opened: [],
      hasBrowser: true,
      openedInBrowser: [],
      settingsOpened: 0,
      hasMailApp: true,
      mailAppOpened: 0,
      canOpen: () => true,
    });
  },
};

export const links: Links = {
  getInitialURL: async () => fakeLinks.initialURL,
  addListener: (listener) => listeners.add(listener),
  canOpenURL: async (url) => fakeLinks.canOpen(url),
  async openURL(url) {
    if (!fakeLinks.canOpen(url)) throw new Error(`Nothing opens ${url}`);
    fakeLinks.opened.push(url);
  },
  canOpenBrowser: async () => fakeLinks.hasBrowser,
  async openBrowser(url) {
    fakeLinks.openedInBrowser.push(url);
  },
  async openSettings() {
    fakeLinks.settingsOpened += 1;
  },
  async openMailApp() {
    if (!fakeLinks.hasMailApp) throw new Error('There is no mail app');
    fakeLinks.mailAppOpened += 1;
  },
};
