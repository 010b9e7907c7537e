import { launchScreen, topScreen } from './launch-screen';
import { leaveOwnRoute } from './leave-own-route';

const LEFT = 'The screen was left';

interface ShownScreen<Result> {
  /** Only the first call counts. */
  onDone: (result: Result) => void;
  /** Closes the screen that was opened, once, and never the one below. */
  leave: () => void;
}

/**
 * For a screen that leaves its closing to whoever opened it. Resolves with what the screen reports and the way to close
 * it, or with nothing when it went away without a report or never opened.
 */
export async function showUntilDone<Result = void>(
  open: (screen: ShownScreen<Result>) => void,
): Promise<{ result: Result; leave: () => void } | undefined> {
  const before = topScreen()?.key;
  let opened: string | undefined;
  const leave = () => leaveOwnRoute(opened);
  try {
    const result = await launchScreen<Result>(({ resolve }) => {
      open({ onDone: resolve, leave });
      if (topScreen()?.key !== before) opened = topScreen()?.key;
    }, LEFT);
    return { result, leave };
  } catch (error) {
    if (error instanceof Error && error.message === LEFT) return undefined;
    throw error;
  }
}
