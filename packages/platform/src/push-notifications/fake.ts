import { Listeners } from '../listeners';
import type { LocalNotification, NotificationChannel, PushNotification, PushNotifications } from './types';

type Permission = Awaited<ReturnType<PushNotifications['checkPermission']>>;

const listeners = new Listeners<PushNotification>();
const registrationListeners = new Listeners<string>();

const initially = () => ({
  permission: 'denied' as Permission,
  /** What the person answers when asked. */
  answer: 'granted' as 'denied' | 'blocked' | 'granted',
  requests: 0,
  token: 'cloud-token' as string | undefined,
  initial: undefined as PushNotification | undefined,
  /** Whether pushes for the last user still arrive. */
  isRegistered: false,
  presented: [] as LocalNotification[],
  channels: [] as NotificationChannel[],
  badge: 0,
});

export const fakePushNotifications = {
  ...initially(),
  receive(notification: Partial<PushNotification>) {
    listeners.emit({ data: {}, userInteraction: false, foreground: true, ...notification });
  },
  register(token: string) {
    registrationListeners.emit(token);
  },
  reset() {
    listeners.clear();
    registrationListeners.clear();
    Object.assign(fakePushNotifications, initially());
  },
};

export const pushNotifications: PushNotifications = {
  checkPermission: async () => fakePushNotifications.permission,
  async requestPermission() {
    const { permission, answer } = fakePushNotifications;
    fakePushNotifications.requests += 1;
    const status = permission === 'denied' || permission === 'unavailable' ? answer : permission;
    fakePushNotifications.permission = status;
    if (status === 'granted') {
      fakePushNotifications.isRegistered = true;
      registrationListeners.emit('device-token');
    }
    return status;
  },
  addRegistrationListener: (listener) => registrationListeners.add(listener),
  getToken: async () => fakePushNotifications.token,
  addListener: (listener) => listeners.add(listener),
  async takeInitialNotification() {
    const { initial } = fakePushNotifications;
    fakePushNotifications.initial = undefined;
    return initial;
  },
  async createChannel(channel) {
    fakePushNotifications.channels.push(channel);
  },
  async present(notification) {
    fakePushNotifications.presented.push(notification);
  },
  async cancelAllLocalNotifications() {
    fakePushNotifications.presented = fakePushNotifications.presented.filter(({ date }) => !date);
  },
  async forgetUser() {
    fakePushNotifications.presented = [];
    fakePushNotifications.isRegistered = false;
  },
  async setBadge(count) {
    fakePushNotifications.badge = count;
  },
};
