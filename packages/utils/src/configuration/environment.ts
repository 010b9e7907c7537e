/** Where a build's services run. */
export const Environment = {
  LOCAL: 'local',
  INTEG: 'integ',
  STAGING: 'staging',
  STAGING2: 'staging2',
  PRODUCTION: 'production',
  VANTREL_PRODUCTION: 'vantrel-production',
  ORVANE_CRESH_PRODUCTION: 'orvane-cresh-production',
  WENDRIL_PRODUCTION: 'wendril-production',
} as const;

export type Environment = (typeof Environment)[keyof typeof Environment];

/** Partners' production environments bear their names before the word. */
export function isProdEnvironment(environment: string | undefined): boolean {
  return environment === Environment.PRODUCTION || !!environment?.endsWith(`-${Environment.PRODUCTION}`);
}
