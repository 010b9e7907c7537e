import type { Subscription } from '../links/types';
import type { Status } from '../permissions/status';

export interface PushNotification {
  /** The whole payload as the service sent it, or the `data` of a local notification. */
  data: Record<string, unknown>;
  /** Whether the person opened the app with it. */
  userInteraction: boolean;
  foreground: boolean;
}

export interface LocalNotification {
  id?: string;
  title?: string;
  message: string;
  channelId?: string;
  /** Accent on Android. */
  color?: string;
  /** Names of pictures. Phones show the one that the build has for all notifications. */
  smallIcon?: string;
  largeIcon?: string;
  playSound?: boolean;
  data?: Record<string, unknown>;
  /** When to show it; at once when absent. */
  date?: Date;
}

export interface NotificationChannel {
  id: string;
  name: string;
  description?: string;
  /** Android's own scale: from 3 on it makes a sound, from 4 on it also shows a banner. */
  importance: number;
}

export interface PushNotifications {
  checkPermission(): Promise<Status>;
  /** Asks where the system still lets the app ask. A grant, old or new, also makes the phone register for pushes. */
  requestPermission(): Promise<Exclude<Status, 'unavailable'>>;
  /** Each registration of the phone, with the token of the system's own delivery service. */
  addRegistrationListener(listener: (token: string) => void): Subscription;
  /** Token of Google's delivery service, for the backend; `undefined` in a build without it. */
  getToken(): Promise<string | undefined>;
  addListener(listener: (notification: PushNotification) => void): Subscription;
  /** The notification that started the app, unless a listener has had it; handed out once. */
  takeInitialNotification(): Promise<PushNotification | undefined>;
  createChannel(channel: NotificationChannel): Promise<void>;
  present(notification: LocalNotification): Promise<void>;
  /** Takes back those that wait for their date. */
  cancelAllLocalNotifications(): Promise<void>;
  /**
   * Also takes away those that are shown, and has the phone receive no more pushes for whoever used the app, until it
   * registers again.
   */
  forgetUser(): Promise<void>;
  setBadge(count: number): Promise<void>;
}
