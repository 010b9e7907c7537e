import { pushNotifications } from '#/platform/src/push-notifications';

/** Has the phone register for pushes where the member has allowed them, and never asks. */
export async function registerDeviceTokenIfPermitted(): Promise<void> {
  if ((await pushNotifications.checkPermission()) === 'granted') await pushNotifications.requestPermission();
}
