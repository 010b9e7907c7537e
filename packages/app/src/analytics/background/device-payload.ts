import { device } from '#/platform/src/device';

interface DevicePayload {
  /** "ios; 18.5", "android; 35": on Android the API level. */
  os: string;
  timezone: string;
  locale: string;
  model: string;
  uniqueId: string;
}

let payload: Promise<DevicePayload> | undefined;

/** Asked of the phone once a run, since every event carries it. */
export function getDevicePayload(): Promise<DevicePayload> {
  payload ??= readDevice().catch((error) => {
    payload = undefined;
    throw error;
  });
  return payload;
}

async function readDevice(): Promise<DevicePayload> {
  return {
    os: `${device.os}; ${device.apiLevel ?? device.osVersion}`,
    timezone: device.timeZone,
    locale: device.locale,
    model: `${device.model}; ${device.manufacturer}`,
    uniqueId: await device.uniqueId(),
  };
}
