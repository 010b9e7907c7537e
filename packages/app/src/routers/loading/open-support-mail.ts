import { appState } from '#/platform/src/app-state';
import { device } from '#/platform/src/device';
import { links } from '#/platform/src/links';
import { configuration } from '#/utils/src/configuration/configuration';

/** Begins a mail to the support team that already tells them about the phone. Without a mail app nothing happens. */
export async function openSupportMail(subject: string, error: string): Promise<void> {
  const facts = {
    os: device.os,
    osVersion: device.osVersion,
    timezone: device.timeZone,
    isTablet: device.isTablet,
    isEmulator: device.isEmulator,
    systemName: device.osName,
    model: device.model,
    deviceId: device.modelId,
    uniqueId: await device.uniqueId(),
    manufacturer: device.manufacturer,
    appState: appState.current(),
  };
  const body = `\n\n\nTECHNICAL DATA. PLEASE DO NOT EDIT OR DELETE.\n${JSON.stringify(facts, null, 2)}\n        \n\n\nERROR\n${JSON.stringify(error)}`;
  const address = `mailto:${configuration.get('ZELK_SUPPORT_EMAIL')}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
  if (await links.canOpenURL(address)) await links.openURL(address);
}
