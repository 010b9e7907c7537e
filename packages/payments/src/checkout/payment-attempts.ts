import { random } from '#/platform/src/random';
import type { CartPayment } from '../api/payments-client';

/**
 * The keys under which one checkout pays. A payment whose reply was lost keeps its key, so that trying again learns what
 * became of it; once its outcome is known, the next try is a payment of its own.
 */
export class PaymentAttempts {
  private readonly open = new Map<string, string>();

  keyFor(payment: CartPayment): string {
    const request = JSON.stringify(payment);
    const key = this.open.get(request) ?? random.uuid();
    this.open.set(request, key);
    return key;
  }

  settle(payment: CartPayment): void {
    this.open.delete(JSON.stringify(payment));
  }

  /** Something may have been charged without the app knowing it. */
  get areUnclear(): boolean {
    return this.open.size > 0;
  }
}
