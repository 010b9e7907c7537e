import type { MobileAnalytics } from './types';

export const mobileAnalytics: MobileAnalytics = {
  logEvent: async (name, parameters) => {
    const vendor = await load();
    await vendor?.logEvent(vendor.getAnalytics(), name, parameters);
  },
  setUserId: async (id) => {
    const vendor = await load();
    await vendor?.setUserId(vendor.getAnalytics(), id);
  },
  setUserProperty: async (name, value) => {
    const vendor = await load();
    await vendor?.setUserProperties(vendor.getAnalytics(), { [name]: value });
  },
  getInstanceId: async () => {
    const vendor = await load();
    return vendor ? vendor.getAppInstanceId(vendor.getAnalytics()) : null;
  },
};

/** Nothing in a build without Google's configuration file, where the client would fail at every event. */
async function load() {
  const { getApps } = await import('@react-native-firebase/app');
  return getApps().length ? import('@react-native-firebase/analytics') : undefined;
}
