import { type Handler, offer } from './handler';

/** Keeps, in order, what arrives while no phase is ready to answer it. */
export class Recorder<Arrival extends unknown[]> implements Handler<Arrival> {
  private arrivals: Arrival[] = [];

  isApplicable(): boolean {
    return true;
  }

  apply(...arrival: Arrival): void {
    this.arrivals.push(arrival);
  }

  /** Hands everything on and forgets it first: a handler may record an arrival again, for the next replay. */
  async replay(handlers: readonly Handler<Arrival>[]): Promise<void> {
    const { arrivals } = this;
    this.arrivals = [];
    await Promise.all(arrivals.map((arrival) => offer(handlers, ...arrival)));
  }

  /** Whether the handler will have something to do at the next replay. */
  holdsFor(handler: Handler<Arrival>): boolean {
    return this.arrivals.some((arrival) => handler.isApplicable(...arrival));
  }
}
