import { Listeners } from '../listeners';
import { takeFromAddress } from '../take-from-address';
import type { PushNotification, PushNotifications } from './types';

const listeners = new Listeners<PushNotification>();
const timers = new Set<ReturnType<typeof setTimeout>>();
const shown = new Set<Notification>();
const statuses = { granted: 'granted', default: 'denied', denied: 'blocked' } as const;

let initial = takeTapped();
window.addEventListener('hashchange', () => {
  const tapped = takeTapped();
  if (tapped) listeners.emit(tapped);
});

/** Nothing is sent to a page; what the app raises itself shows as the browser's own notification while the page is open. */
export const pushNotifications: PushNotifications = {
  checkPermission: async () => ('Notification' in window ? statuses[Notification.permission] : 'unavailable'),
  requestPermission: async () =>
    'Notification' in window ? statuses[await Notification.requestPermission()] : 'blocked',
  addRegistrationListener: () => ({ remove: () => undefined }),
  getToken: async () => undefined,
  addListener: (listener) => listeners.add(listener),
  async takeInitialNotification() {
    const taken = initial;
    initial = undefined;
    return taken;
  },
  createChannel: async () => undefined,
  async present({ id, title = document.title, message, playSound = true, data = {}, date }) {
    const show = () => {
      const notification = new Notification(title, { body: message, tag: id, silent: !playSound });
      shown.add(notification);
      notification.onclose = () => shown.delete(notification);
      notification.onclick = () => {
        window.focus();
        listeners.emit({ data, userInteraction: true, foreground: false });
      };
    };
    if ((await pushNotifications.checkPermission()) !== 'granted') return;
    if (!date) return show();
    const timer = setTimeout(() => {
      timers.delete(timer);
      show();
    }, date.getTime() - Date.now());
    timers.add(timer);
  },
  async cancelAllLocalNotifications() {
    for (const timer of timers) clearTimeout(timer);
    timers.clear();
  },
  async forgetUser() {
    await pushNotifications.cancelAllLocalNotifications();
    for (const notification of shown) notification.close();
    shown.clear();
  },
  async setBadge(count) {
    if ('setAppBadge' in navigator) await navigator.setAppBadge(count);
  },
};

/** The page around the phone stands in for a tap on a push: `#notification=` and the encoded JSON of its payload. */
function takeTapped(): PushNotification | undefined {
  const payload = takeFromAddress('notification');
  if (!payload) return undefined;
  try {
    return { data: { ...JSON.parse(payload) }, userInteraction: true, foreground: false };
  } catch {
    return undefined;
  }
}
