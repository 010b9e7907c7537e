/**
 * Builds for a deployed environment ("integ", "staging", "production" and the partners' production names) take every
 * address and key from variables of the same name on the build machine: none of them stands in the repository. Phones
 * also want the paths GOOGLE_SERVICES_JSON and GOOGLE_SERVICE_INFO_PLIST.
 */
export function deployed(
  name: string,
  edition: string,
  variables: Record<string, string | undefined>,
): Record<string, string> {
  const required = edition === 'zelk' ? REQUIRED : [...REQUIRED, ...REQUIRED_BY_PARTNERS];
  const missing = required.filter((key) => !variables[key]);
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

/** Without these a partner's members have no form for a card, and can't pay. */
const REQUIRED_BY_PARTNERS = ['ZELK_CARD_FRAME_URL', 'INSTAMED_ACCOUNT_NAME'];
