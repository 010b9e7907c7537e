/*
 * Names the app's launch, session and location events, 'LAUNCH_FIRST' becoming 'launch_first'.
 */
import { lowerCaseValues } from '../lower-case-values';

/** What `trackAppEvent` takes. */
export const AppTargets = lowerCaseValues([
  'BACKGROUND',
  'FOREGROUND',
  'LAUNCH',
  'LAUNCH_FIRST',
  'LAUNCH_FROM_NOTIFICATION',
  'LOCATION_GPS_DISABLED',
  'LOCATION_NO_PERMISSIONS',
  'LOCATION_TIMEOUT',
  'LOUISIANA_CAMPAIGN_ATTRIBUTION',
  'SESSION_START',
  'SESSION_UPDATE',
  'TRIGGER_URL',
]);

/**
 * Literals even without `as const`, since the helper's return type lower-cases each key too.
 */
export type AppTarget = (typeof AppTargets)[keyof typeof AppTargets];
