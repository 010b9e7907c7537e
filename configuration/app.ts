import type { ExpoConfig } from 'expo/config';
import { describeNativeProjects, withMapApps } from '#/platform/native-projects';
import { createBuildConfiguration, findEdition } from './create-build-configuration';

const edition = process.env.EDITION ?? 'zelk';
const environment = process.env.APP_ENVIRONMENT ?? 'local';
const { appName, bundleId } = findEdition(edition);
const { plugins, blockedPermissions } = describeNativeProjects(appName);

/** Expo's description of the build that EDITION and APP_ENVIRONMENT choose. */
export const app: ExpoConfig = withMapApps({
  name: appName,
  slug: 'redurivore',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  scheme: bundleId,
  platforms: ['ios', 'android', 'web'],
  android: { package: bundleId, blockedPermissions },
  ios: { bundleIdentifier: bundleId, supportsTablet: false },
  web: { bundler: 'metro', output: 'single' },
  plugins,
  extra: {
    configuration: createBuildConfiguration({
      edition,
      environment,
      backend: process.env.LOCAL_BACKEND_URL ?? 'http://localhost:4000',
      variables: process.env,
    }),
  },
});
