import { clientOptions } from './client-options';
import { createFlagClient } from './create-flag-client';

export const featureFlagClient = createFlagClient(async (mobileKey, context, timeout) => {
  const { createClient } = await import('@launchdarkly/js-client-sdk');
  const client = createClient(mobileKey, context, { ...clientOptions(), streaming: true, fetchGoals: false });
  return {
    reader: client,
    started: client.start({ timeout }),
    identify: (next) => client.identify(next, { sheddable: true }),
  };
});
