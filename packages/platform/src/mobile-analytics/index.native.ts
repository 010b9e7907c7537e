import type { MobileAnalytics } from './types';

const load = () => import('@react-native-firebase/analytics');

export const mobileAnalytics: MobileAnalytics = {
  logEvent: async (name, parameters) => {
    const { getAnalytics, logEvent } = await load();
    await logEvent(getAnalytics(), name, parameters);
  },
  setUserId: async (id) => {
    const { getAnalytics, setUserId } = await load();
    await setUserId(getAnalytics(), id);
  },
  setUserProperty: async (name, value) => {
    const { getAnalytics, setUserProperties } = await load();
    await setUserProperties(getAnalytics(), { [name]: value });
  },
  getInstanceId: async () => {
    const { getAnalytics, getAppInstanceId } = await load();
    return getAppInstanceId(getAnalytics());
  },
};
