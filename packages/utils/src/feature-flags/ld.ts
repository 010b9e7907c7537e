/*
 * Gathers the flag functions, hooks and wrapper components into one object, so that callers need a
 * single import. Start-up and contexts settle whom flags are evaluated for; the reads, hooks and
 * wrappers then give values. Apart from the getter for the client, it adds no logic of its own.
 */
import { featureFlagClient } from '#/platform/src/feature-flag-client';
import { deleteContext, getIsUserContextInitialized, updateContext } from './flag-contexts';
import { LaunchDarklyHide } from './launchdarkly-hide';
import { LaunchDarklyShow } from './launchdarkly-show';
import { fetchLaunchdarklyBoolean, fetchLaunchdarklyNumber, readFlag } from './read-flag';
import { initLaunchDarkly, waitForInitWithUser, waitForSDKInit } from './start-flags';
import { useLaunchdarklyBoolean, useLaunchdarklyJSON, useLaunchdarklyNumber, useLaunchdarklyString } from './use-flag';

/** The app's remote feature flags. Every read names its own default, which holds while the service is down. */
export const ld = {
  initLaunchDarkly,
  // A function, so the client is looked up at the call and not while this object is built.
  getClient: () => featureFlagClient,
  waitForSDKInit,
  waitForInitWithUser,
  getIsUserContextInitialized,
  updateContext,
  deleteContext,
  readFlag,
  fetchLaunchdarklyBoolean,
  fetchLaunchdarklyNumber,
  useLaunchdarklyBoolean,
  useLaunchdarklyJSON,
  useLaunchdarklyString,
  useLaunchdarklyNumber,
  LaunchDarklyShow,
  LaunchDarklyHide,
};
