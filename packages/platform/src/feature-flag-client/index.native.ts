import { clientOptions } from './client-options';
import { createFlagClient } from './create-flag-client';

export const featureFlagClient = createFlagClient(async (mobileKey, context, timeout) => {
  const { AutoEnvAttributes, ReactNativeLDClient } = await import('@launchdarkly/react-native-client-sdk');
  const client = new ReactNativeLDClient(mobileKey, AutoEnvAttributes.Disabled, clientOptions());
  return {
    reader: client,
    started: client.identifyResult(context, { timeout }),
    identify: (next) => client.identifyResult(next, { sheddable: true }),
  };
});
