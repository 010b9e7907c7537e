import type { Fault } from '../../local-backend/src/core/faults';
import { BackendControl } from '../harness/backend-control';
import { kinds } from './kinds';

/** Web pages of others, which the app only frames, and pictures. They work always. */
const SPARED = ['/pages', '/auth', '/api', '/assets', '/card-processor', '/phone-frame'];
/** Nobody waits for what the app reports of itself, but it would hold the browser's few connections. */
const REPORTS = ['/analytics', '/logs'];

/** Goes wrong in one way from `breakDown` on, until it is mended. */
export class FaultyBackend extends BackendControl {
  /** How often each route was met. */
  readonly met: Record<string, number> = {};

  constructor(
    address: string,
    private readonly kind: string,
    /** Only this one fails, "GET /main/api/v2/homepage"; every one when absent. */
    private readonly route?: string,
  ) {
    super(address);
  }

  async breakDown(): Promise<void> {
    const [method, path = ''] = this.route?.split(' ') ?? [];
    const spares = this.kind === 'never' ? [...SPARED, ...REPORTS] : SPARED;
    for (const spared of spares) await this.plan({ path: spared, delay: 0 });
    await this.plan({ ...kinds[this.kind], method, path, met: {} });
  }

  /** What was met until now works again. */
  lift(): Promise<unknown> {
    return this.post('faults/lift');
  }

  override async mend(): Promise<void> {
    Object.assign(this.met, await this.countMet());
    await super.mend();
  }

  /** With those from before it was last mended. */
  async countMet(): Promise<Record<string, number>> {
    const all = { ...this.met };
    const faults: Fault[] = await this.get('faults');
    for (const [route, count] of faults.flatMap(({ met = {} }) => Object.entries(met))) {
      all[route] = (all[route] ?? 0) + count;
    }
    return all;
  }
}
