/** Ends a promise whose screen has gone, also because the member has left it. Callers pass over it in silence. */
export class CancelledError extends Error {
  readonly zelkCancelled = true;
  readonly kCancelled = true;

  constructor() {
    super('The screen has gone');
    this.name = 'CancelledError';
  }
}

export function isCancelled(error: unknown): error is CancelledError {
  return error instanceof CancelledError;
}
