import type { Status } from '../permissions/status';
import { requestExtras } from './request-extras';
import type { CallDevice, Video } from './types';

/** The phone's WebRTC under the browser's names, with the signalling of the configured address. */
export const video: Video = {
  async createClient(apiKey) {
    const { registerGlobals } = await import('react-native-webrtc');
    registerGlobals();
    // It writes of every connection to the phone's log. This source of it lacks types.
    if (!__DEV__) {
      const logger: { default: { enable(topics: string): void } } = require('react-native-webrtc/src/Logger');
      logger.default.enable('');
    }
    const { WebRtcClient } = await import('./web-rtc/web-rtc-client');
    return new WebRtcClient(apiKey);
  },
  permissions: {
    check: (device) => settle(device, 'get'),
    request: (device) => settle(device, 'request'),
    requestExtras,
  },
};

async function settle(device: CallDevice, step: 'get' | 'request'): Promise<Status> {
  const { Camera } = await import('expo-camera');
  const { granted, canAskAgain } = await {
    camera: { get: Camera.getCameraPermissionsAsync, request: Camera.requestCameraPermissionsAsync },
    microphone: { get: Camera.getMicrophonePermissionsAsync, request: Camera.requestMicrophonePermissionsAsync },
  }[device][step]();
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}
