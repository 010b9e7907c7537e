import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import type { ParamsOf } from '#/navigation/src/route-params';
import { Routes } from '#/services/src/routes';
import { CancelledError } from '../async/cancelled-error';
import { inThisSession } from '../async/session-scope';
import type { DeliveryPreference } from './payment-tracks';

type CheckoutParams = Omit<ParamsOf<typeof Routes.Payment>, 'onDone' | 'onCancel'>;

const CANCELED = 'canceled payment';

/**
 * Resolves once the checkout is done, with how the member wants a medicine delivered. Rejects with a `CancelledError` when
 * they leave it; after a logout nobody is left to hear of it.
 */
export async function launchCheckout(params: CheckoutParams): Promise<DeliveryPreference | undefined> {
  const isSameSession = inThisSession();
  try {
    return await launchScreen<DeliveryPreference | undefined>(({ resolve, reject }) => {
      const onCancel = () => reject(new Error(CANCELED));
      NavService.navigate(Routes.Payment, { ...params, onDone: (preference) => resolve(preference), onCancel });
    }, CANCELED);
  } catch {
    if (!isSameSession()) return new Promise(() => {});
    throw new CancelledError();
  }
}
