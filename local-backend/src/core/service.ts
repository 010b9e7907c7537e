import type { Hono } from 'hono';

/** One stand-in service: its routes hang below its path on the backend's one port. */
export interface LocalService {
  /** "/identity"; "/" for a vendor's client that can only be told a host. */
  path: string;
  routes: Hono;
}
