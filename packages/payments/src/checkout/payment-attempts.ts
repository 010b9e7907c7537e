import { getStatus, isTurnedDown } from '#/http-client/src/get-status';
import { random } from '#/platform/src/random';

/**
 * The keys under which something is paid for. A payment without an answer may have been made all the same, so it keeps its
 * key, and trying again learns what became of it. Once its outcome is known, the next try is a payment of its own.
 */
export class PaymentAttempts {
  private readonly open = new Map<string, string>();

  async pay<Outcome>(payment: object, send: (idempotencyKey: string) => Promise<Outcome>): Promise<Outcome> {
    const request = JSON.stringify(payment);
    const key = this.open.get(request) ?? random.uuid();
    this.open.set(request, key);
    try {
      const outcome = await send(key);
      this.open.delete(request);
      return outcome;
    } catch (error) {
      if (isRefused(error)) this.open.delete(request);
      throw error;
    }
  }

  /** Something may have been charged without the app knowing it. */
  get areUnclear(): boolean {
    return this.open.size > 0;
  }

  /** Whether it was made is known from elsewhere. */
  forget(payment: object): void {
    this.open.delete(JSON.stringify(payment));
  }

  forgetAll(): void {
    this.open.clear();
  }
}

/** A conflict says that an earlier request under the key is still being dealt with. */
function isRefused(error: unknown): boolean {
  return isTurnedDown(error) && getStatus(error) !== 409;
}
