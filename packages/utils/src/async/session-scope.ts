import { sharedSession } from '#/platform/src/shared-session';

const resets = new Set<() => void>();
let session = 0;

/** Registers how a module-level cache forgets the member; every such cache does this once, when its module loads. */
export function resetAtLogout(reset: () => void): void {
  resets.add(reset);
}

/**
 * Takes note of the present session and returns the question whether it still lasts, also in the browser's other tabs. A
 * reply that arrives after a logout asks it before it stores anything.
 */
export function inThisSession(): () => boolean {
  const started = session;
  return () => started === session && !sharedSession.isOver();
}

/** Called by `forgetUser` alone, at any change of user. Every cache is reset, also when another one's reset fails; the failures are returned. */
export function endSession(): unknown[] {
  session += 1;
  const failures: unknown[] = [];
  for (const reset of resets) {
    try {
      reset();
    } catch (failure) {
      failures.push(failure);
    }
  }
  return failures;
}
