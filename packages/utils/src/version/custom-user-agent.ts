// biome-ignore lint/suspicious/noReactNativeDeepImports: the manifest is public, and holds no code.
import { version as reactNativeVersion } from 'react-native/package.json';
import { device } from '#/platform/src/device';
import { getVersion } from './version';

/** "Zelk/5.2.0 Pixel 7(34) Android/14 ReactNative/0.85.3", for requests and web views. */
export function getCustomUserAgent(): string {
  const app = `${device.appName}/${getVersion()}`;
  const model = device.os === 'android' ? `${device.model}(${device.apiLevel})` : device.model;
  return `${app} ${model} ${device.osName}/${device.osVersion} ReactNative/${reactNativeVersion}`;
}
