/** A script that the host no longer has. Asking again doesn't help. */
export class GoneError extends Error {
  override readonly name = 'GoneError';
}
