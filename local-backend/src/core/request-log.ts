import { seeded } from './seeded';

export interface LoggedRequest {
  method: string;
  path: string;
  query: Record<string, string[]>;
  headers: Record<string, string>;
  /** Parsed where it is JSON. */
  body: unknown;
  status: number;
}

/** Everything the app asked for since the start or the last reset. Journeys and tests read it at /control/requests. */
export const requestLog = seeded<LoggedRequest[]>(() => []);
