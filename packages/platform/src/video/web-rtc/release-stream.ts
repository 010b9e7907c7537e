/**
 * On a phone, the native half of a stream stays until it is released. That has to come before the end of its tracks, which
 * go on.
 */
export function releaseStream(stream: MediaStream | undefined): void {
  if (stream && 'release' in stream && typeof stream.release === 'function') stream.release(false);
}
