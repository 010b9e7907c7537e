/** Where a build's services run. */
export const Environment = {
  LOCAL: 'local',
  INTEG: 'integ',
  STAGING: 'staging',
  PRODUCTION: 'production',
  VANTREL_PRODUCTION: 'vantrel-production',
  ORVANE_CRESH_PRODUCTION: 'orvane-cresh-production',
  WENDRIL_PRODUCTION: 'wendril-production',
} as const;

export type Environment = (typeof Environment)[keyof typeof Environment];

const PRODUCTION: string[] = [
  Environment.PRODUCTION,
  Environment.VANTREL_PRODUCTION,
  Environment.ORVANE_CRESH_PRODUCTION,
  Environment.WENDRIL_PRODUCTION,
];

export function isProdEnvironment(environment: string | undefined): boolean {
  return environment !== undefined && PRODUCTION.includes(environment);
}
