/**
 * Builds for a deployed environment ("integ", "staging", "production" and the partners' production names) take every
 * address and key from variables of the same name on the build machine: none of them stands in the repository. Phones
 * also want the paths GOOGLE_SERVICES_JSON and GOOGLE_SERVICE_INFO_PLIST.
 */
export function deployed(name: string, variables: Record<string, string | undefined>): Record<string, string> {
  const missing = REQUIRED.filter((key) => !variables[key]);
  if (missing.length) throw new Error(`A build for "${name}" needs these variables: ${missing.join(', ')}`);
  return { ENVIRONMENT: name };
}

/** Without these the app can't even show its first screen. */
const REQUIRED = [
  'ZELK_API_URL',
  'ZELK_IDENTITY_API_URL',
  'ZELK_VADADEROVUZ_API_URL',
  'ACCOUNT_SERVICE_URL',
  'ACCOUNT_UI_SERVICE_URL',
  'ZELK_LAMBDAS_URL',
];
