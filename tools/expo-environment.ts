/** Expo's commands would otherwise ask its servers for news, and rewrite tsconfig.json. */
export const expoEnvironment = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
};
