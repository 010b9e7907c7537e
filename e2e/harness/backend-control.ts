import type { Fault } from '../../local-backend/src/core/faults';
import type { LoggedRequest } from '../../local-backend/src/core/request-log';

/** The local backend's steering, for journeys. */
export class BackendControl {
  constructor(readonly address: string) {}

  reset(): Promise<unknown> {
    return this.post('reset');
  }

  /** Fails or delays the next requests to a route. */
  plan(fault: Fault): Promise<unknown> {
    return this.post('faults', fault);
  }

  setFlag(key: string, value: unknown): Promise<void> {
    return this.put(`flags/${key}`, { value });
  }

  /** Told to be terse, it says no more than a service has to. */
  setManner(manner: { isTerse: boolean }): Promise<void> {
    return this.put('manner', manner);
  }

  async mend(): Promise<void> {
    await fetch(`${this.address}/control/faults`, { method: 'DELETE' });
  }

  async requests(path: string): Promise<LoggedRequest[]> {
    const log: LoggedRequest[] = await this.get('requests');
    return log.filter((request) => request.path.startsWith(path));
  }

  async get(path: string) {
    const response = await fetch(`${this.address}/control/${path}`);
    return response.json();
  }

  async put(path: string, body: unknown): Promise<void> {
    const response = await fetch(`${this.address}/control/${path}`, { method: 'PUT', body: JSON.stringify(body) });
    if (!response.ok) throw new Error(`/control/${path} answered ${response.status}`);
  }

  async post(path: string, body?: unknown): Promise<unknown> {
    const response = await fetch(`${this.address}/control/${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body ?? {}),
    });
    if (!response.ok) throw new Error(`/control/${path} answered ${response.status}`);
    return response.status === 204 ? undefined : response.json();
  }
}
