import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import type { ParamsOf } from '#/navigation/src/route-params';
import { Routes } from '#/services/src/routes';
import { inThisSession } from '../async/session-scope';

type CheckoutParams = Omit<ParamsOf<typeof Routes.Payment>, 'onDone' | 'onCancel'>;

const CANCELED = 'canceled payment';

/** Resolves once the checkout is done. Rejects when the member leaves it; after a logout nobody is left to hear of it. */
export async function launchCheckout(params: CheckoutParams): Promise<void> {
  const isSameSession = inThisSession();
  try {
    await launchScreen<void>(({ resolve, reject }) => {
      const onCancel = () => reject(new Error(CANCELED));
      NavService.navigate(Routes.Payment, { ...params, onDone: () => resolve(), onCancel });
    }, CANCELED);
  } catch (reason) {
    if (!isSameSession()) return new Promise(() => {});
    throw reason;
  }
}
