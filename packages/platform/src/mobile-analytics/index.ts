import { analyticsSink } from '../collecting-service/analytics-sink';
import type { MobileAnalytics } from './types';

const { send } = analyticsSink('mobile');
const instanceId = Math.random().toString(36).slice(2);

export const mobileAnalytics: MobileAnalytics = {
  logEvent: async (name, parameters) => send({ name, parameters }),
  setUserId: async (userId) => send({ userId }),
  setUserProperty: async (property, value) => send({ property, value }),
  getInstanceId: async () => instanceId,
};
