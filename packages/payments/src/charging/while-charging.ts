import { topScreen } from '#/navigation/src/launch-screen';
import { leaveOwnRoute } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { inThisSession } from '#/utils/src/async/session-scope';

/** In milliseconds. Most payments take no longer, and need no screen of their own. */
const PATIENCE = 500;

/** While a payment takes its time, the member reads that it is under way, and can't leave. */
export async function whileCharging<Result>(work: () => Promise<Result>): Promise<Result> {
  const isSameSession = inThisSession();
  let shown: string | undefined;
  const timer = setTimeout(() => {
    if (!isSameSession()) return;
    NavService.navigate(Routes.PaymentUnderWay);
    shown = topScreen()?.key;
  }, PATIENCE);
  try {
    return await work();
  } finally {
    clearTimeout(timer);
    leaveOwnRoute(shown);
  }
}
