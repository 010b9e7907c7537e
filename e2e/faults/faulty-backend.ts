import type { Fault } from '../../local-backend/src/core/faults';
import { BackendControl } from '../harness/backend-control';
import { kinds } from './kinds';

/** Web pages of others, which the app only frames, and pictures. They work always. */
const SPARED = ['/pages', '/accounts', '/assets', '/card-processor', '/phone-frame'];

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
    for (const spared of SPARED) await this.plan({ path: spared, delay: 0 });
    await this.plan({ ...kinds[this.kind], method, path, met: {} });
  }

  /** What was met until now works again. */
  lift(): Promise<unknown> {
    return this.post('faults/lift');
  }

  override async mend(): Promise<void> {
    await this.countMet();
    await super.mend();
  }

  async countMet(): Promise<void> {
    const faults: Fault[] = await this.get('faults');
    for (const [route, count] of faults.flatMap(({ met = {} }) => Object.entries(met))) {
      this.met[route] = (this.met[route] ?? 0) + count;
    }
  }
}
