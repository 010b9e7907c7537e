import { PermissionsAndroid } from 'react-native';

export async function requestExtras(): Promise<void> {
  const { BLUETOOTH_CONNECT, POST_NOTIFICATIONS } = PermissionsAndroid.PERMISSIONS;
  await PermissionsAndroid.requestMultiple([BLUETOOTH_CONNECT, POST_NOTIFICATIONS]);
}
