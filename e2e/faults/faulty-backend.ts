import { setTimeout } from 'node:timers/promises';
import type { Fault } from '../../local-backend/src/core/faults';
import { BackendControl } from '../harness/backend-control';
import { kinds, TERSE } from './kinds';

/** Web pages of others, which the app only frames, and pictures. They work always. */
const SPARED = ['/pages', '/auth', '/api', '/assets', '/card-processor', '/phone-frame'];
/** Nobody waits for what the app reports of itself, but it would hold the browser's few connections. */
const REPORTS = ['/analytics', '/logs'];
/** An empty record is an answer there, and the app shows it: a chat without a footer, a search without results. */
const MAY_BE_EMPTY = [
  '/main/api/v2/footer',
  '/main/api/v2/chats/*/zelkmd_footer',
  '/main/api/v2/members/*/me',
  '/main/api/v2/members/*/select_medication',
  '/maps',
];
/** As well, but not the routes below it: an account without members. */
const MEMBERS = 'GET /main/api/v2/members';
/** Whoever has stored none yet is asked for a pharmacy, a card and an address, which the roads don't do. */
const MAY_BE_UNKNOWN = [
  '/main/api/v2/zelk4c/patients/authorized',
  '/main/payments/api/v3/users/*/sources/default',
  '/main/api/v2/addresses',
];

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
    if (this.kind === TERSE) await this.setManner({ isTerse: true });
    const [method, path = ''] = this.route?.split(' ') ?? [];
    const spares = this.kind === 'never' ? [...SPARED, ...REPORTS] : SPARED;
    for (const spared of spares) await this.plan({ path: spared, delay: 0 });
    // Where the price of a renewal can't be read, its page leaves out that line and the checkout names it.
    await this.plan({ path: '/main/payments/api/v3/prices/catalog', delay: 0 });
    // A chat without its footer has a text box, says nothing, and asks for the footer every minute.
    if (!this.route) await this.plan({ path: '/main/api/v2/chats/*/zelkmd_footer', delay: 0 });
    if (this.kind === 'empty') for (const path of MAY_BE_EMPTY) await this.plan({ path, delay: 0 });
    if (this.kind === 'empty' || this.kind === 'null') {
      for (const path of MAY_BE_UNKNOWN) await this.plan({ method: 'GET', path, delay: 0 });
    }
    // By the time the client for live messages learns that these work again, which they do when a clinician writes.
    await this.plan({ path: '/live/time', delay: 0 });
    // A message that doesn't arrive is none that the member could miss, so it arrives late.
    const acknowledgement = { method: 'POST', path: '/main/api/v2/messages/*/ack' };
    if (!this.route) await this.plan({ ...kinds[this.kind], ...acknowledgement, times: 2 });
    if (!this.route) await this.plan({ ...acknowledgement, delay: 0 });
    const lifted = this.kind === 'empty' ? [MEMBERS] : undefined;
    await this.plan({ ...kinds[this.kind], method, path, met: {}, lifted });
  }

  /** What was met until now works again. */
  lift(): Promise<unknown> {
    return this.post('faults/lift');
  }

  /** Of what a clinician sends while live messages don't arrive, nobody could know: they work from then on. */
  override async post(path: string, body?: unknown): Promise<unknown> {
    if (/^(clinician\/|treatments\/|clock\/advance)/.test(path)) {
      // A chat that has just opened is still asking for its messages.
      await setTimeout(2000);
      await this.lift();
    }
    return super.post(path, body);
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
