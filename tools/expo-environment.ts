import { cpSync, readFileSync, writeFileSync } from 'node:fs';

/** Expo's commands would otherwise ask its servers for news. */
export const expoEnvironment = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
};

const DEVELOPMENT_PAGE = 'build/development-page';

/** The page that members get, but for its policy: a development build evaluates its modules as text. */
export function writeDevelopmentPage() {
  cpSync('public', DEVELOPMENT_PAGE, { recursive: true });
  const page = readFileSync('public/index.html', 'utf8').replace("script-src 'self'", "$& 'unsafe-eval'");
  writeFileSync(`${DEVELOPMENT_PAGE}/index.html`, page);
  return { EXPO_PUBLIC_FOLDER: DEVELOPMENT_PAGE };
}
