/** Expo's commands would otherwise ask its servers for news. */
export const expoEnvironment = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
};

/** A development build evaluates its modules as text, which the page in `public` forbids. It gets Expo's own page. */
export const developmentPage = { EXPO_PUBLIC_FOLDER: 'packages/app/public' };
