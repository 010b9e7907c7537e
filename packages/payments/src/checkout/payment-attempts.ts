import { getStatus, isTurnedDown } from '#/http-client/src/get-status';
import { random } from '#/platform/src/random';
import { inThisSession } from '#/utils/src/async/session-scope';
import { keepDraft, readDraft } from '#/utils/src/chats/drafts';

interface Attempt {
  key: string;
  since: number;
}

/** In milliseconds. A payment service may forget a key after that. */
const KEY_LIFETIME = 24 * 60 * 60 * 1000;

/**
 * The keys under which something is paid for. A payment without an answer may have been made all the same, so it keeps its
 * key, and trying again learns what became of it. Once its outcome is known, the next try is a payment of its own.
 */
export class PaymentAttempts {
  private readonly open = new Map<string, Attempt>();

  /** Under `draftId` they outlast the app, and are there again once they are restored. */
  constructor(private readonly draftId?: string) {}

  async pay<Outcome>(payment: object, send: (idempotencyKey: string) => Promise<Outcome>): Promise<Outcome> {
    const request = JSON.stringify(payment);
    const attempt = this.open.get(request) ?? { key: random.uuid(), since: Date.now() };
    this.open.set(request, attempt);
    this.keep();
    try {
      const outcome = await send(attempt.key);
      this.forget(payment);
      return outcome;
    } catch (error) {
      if (isRefused(error)) this.forget(payment);
      throw error;
    }
  }

  /** Takes up the payments during which the app was closed. */
  async restore(): Promise<void> {
    if (!this.draftId || this.areUnclear) return;
    const isSameSession = inThisSession();
    const kept = await readDraft<Record<string, Attempt>>(this.draftId);
    if (!isSameSession()) return;
    for (const [request, attempt] of Object.entries(kept ?? {})) {
      if (Date.now() - attempt.since < KEY_LIFETIME) this.open.set(request, attempt);
    }
  }

  /** Something may have been charged without the app knowing it. */
  get areUnclear(): boolean {
    return this.open.size > 0;
  }

  /** Whether it was made is known from elsewhere. */
  forget(payment: object): void {
    if (this.open.delete(JSON.stringify(payment))) this.keep();
  }

  forgetAll(): void {
    this.open.clear();
  }

  private keep(): void {
    if (this.draftId) keepDraft(this.draftId, this.areUnclear ? Object.fromEntries(this.open) : undefined);
  }
}

/** A conflict says that an earlier request under the key is still being dealt with. */
function isRefused(error: unknown): boolean {
  return isTurnedDown(error) && getStatus(error) !== 409;
}
