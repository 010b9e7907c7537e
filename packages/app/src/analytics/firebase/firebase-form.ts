import type { AnalyticsProperties } from '#/services/src/contracts/analytics';

// Limits of the service: what is longer or more is refused or dropped there.
const FIREBASE_MAX_PARAMS = 25;
const LONGEST_NAME = 40;
const LONGEST_VALUE = 100;

/** The order in which parameters survive a cut. */
const firebaseOrderOfNeededParams = [
  'target',
  'device_uniqueId',
  'device',
  'activeChatId',
  'memberId',
  'memberType',
  'context',
  'attribution',
  'sessionId',
];

/** A flat record of texts and numbers; nested values become their JSON text, absent ones are left out. */
export function normalizeParameters(payload: AnalyticsProperties): Record<string, string | number> {
  const parameters: Record<string, string | number> = {};
  for (const [key, value] of Object.entries(payload)) {
    if (value === undefined || value === null || typeof value === 'function') continue;
    parameters[normalizeName(key)] = typeof value === 'number' ? value : textOf(value).slice(0, LONGEST_VALUE);
  }
  return parameters;
}

/** Letters, digits and underscores, a letter first. */
export function normalizeName(name: string): string {
  return name
    .replace(/\W+/g, '_')
    .replace(/^[^a-z]+/i, '')
    .slice(0, LONGEST_NAME);
}

/** Leaves one place free when it has to cut. */
export function cutFirebaseParameter<Value>(parameters: Record<string, Value>): Record<string, Value> {
  const entries = Object.entries(parameters);
  if (entries.length <= FIREBASE_MAX_PARAMS) return parameters;
  entries.sort(([one], [other]) => rank(one) - rank(other));
  return Object.fromEntries(entries.slice(0, FIREBASE_MAX_PARAMS - 1));
}

function rank(key: string): number {
  const place = firebaseOrderOfNeededParams.indexOf(key);
  return place < 0 ? firebaseOrderOfNeededParams.length : place;
}

function textOf(value: unknown): string {
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}
