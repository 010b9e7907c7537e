/** Ends a promise that nobody waits for any more, because its screen has gone. Callers pass over it in silence. */
export class CancelledError extends Error {
  readonly zelkCancelled = true;
  readonly kCancelled = true;

  constructor() {
    super('The screen that waited for this has gone');
    this.name = 'CancelledError';
  }
}

export function isCancelled(error: unknown): error is CancelledError {
  return error instanceof CancelledError;
}
