/** Expo's commands would otherwise ask its servers for news. */
export const expoEnvironment = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
};
