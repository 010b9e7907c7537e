import type { MobileAnalytics } from './types';

export const fakeMobileAnalytics = {
  events: [] as Array<{ name: string; parameters: Record<string, unknown> }>,
  userId: null as string | null,
  userProperties: {} as Record<string, string | null>,
  instanceId: 'fake-instance' as string | null,
  /** Every call rejects with it. */
  failure: undefined as Error | undefined,
};

export const mobileAnalytics: MobileAnalytics = {
  logEvent: async (name, parameters) => {
    failIfAsked();
    fakeMobileAnalytics.events.push({ name, parameters });
  },
  setUserId: async (id) => {
    failIfAsked();
    fakeMobileAnalytics.userId = id;
  },
  setUserProperty: async (name, value) => {
    failIfAsked();
    fakeMobileAnalytics.userProperties[name] = value;
  },
  getInstanceId: async () => {
    failIfAsked();
    return fakeMobileAnalytics.instanceId;
  },
};

function failIfAsked(): void {
  if (fakeMobileAnalytics.failure) throw fakeMobileAnalytics.failure;
}
