import { buildConfiguration } from '../configuration';
import { Listeners } from '../listeners';
import { takeFromAddress } from '../take-from-address';
import type { Links } from './types';

const listeners = new Listeners<string>();
const initialURL = takeFromAddress('link');
window.addEventListener('hashchange', () => {
  const url = takeFromAddress('link');
  if (url) listeners.emit(url);
});

/** No system hands links to a page, so they come behind its address: `#link=` and the encoded link. */
export const links: Links = {
  getInitialURL: async () => initialURL,
  addListener: (listener) => listeners.add(listener),
  canOpenURL: async (url) => isOwn(url) || /^(https?|tel|sms|mailto):/i.test(url),
  async openURL(url) {
    if (!(await links.canOpenURL(url))) throw new Error('A browser opens no other apps');
    if (isOwn(url)) listeners.emit(url);
    else if (/^http/i.test(url)) window.open(url, '_blank', 'noopener');
    else window.location.assign(url);
  },
  canOpenBrowser: async () => true,
  async openBrowser(url) {
    window.open(url, '_blank', 'noopener');
  },
  async openSettings() {
    throw new Error("A page can't open the browser's settings");
  },
  async openMailApp() {
    throw new Error("A page can't open a mail app's inbox");
  },
};

function isOwn(url: string): boolean {
  return url.toLowerCase().startsWith(`${buildConfiguration.ZELK_BUNDLE_ID?.toLowerCase()}:`);
}
