import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { showErrorPopupModal } from '#/payments/src/show-error-popup-modal';
import {
  getFormattedSubscriptionEndDate,
  getFormattedSubscriptionPrice,
} from '#/payments/src/subscriptions/subscription-texts';
import { Container } from '#/services/src/container';
import type { LongTextKey } from '#/services/src/contracts/text-keys';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Emitter, EVENT_SUBSCRIPTION_CHANGED } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { Subscription } from '#/wire/src/payments';
import { isUnpaid } from '../services/payments/get-zelk-md-subscription';

const log = createLogger('app/src/payments/renewal');

/** What a link may ask for. The membership's own state decides which of the two is offered. */
export const MEMBERSHIP_ACTION = { CANCEL: 'cancel', ACTIVATE: 'activate' } as const;

/**
 * Asks the member whether to stop the renewal of the subscription, or to take it up again when it was stopped. `onDone`
 * hears whether that succeeded; it is not called when the member thinks better of it.
 */
export function onToggleSubscriptionRenewal(
  subscription: Subscription | null,
  onDone?: (succeeded: boolean) => void,
): void {
  const isCancel = !!subscription && !subscription.cancel_at_period_end;
  const content = Container.getInstance(Ids.Content);
  const dialog = `payments.subscription_manage.auto_renew_dialog.${isCancel ? 'cancel' : 'activate'}` as const;
  if (isCancel) track(ButtonPressTargets.CANCEL_MEMBERSHIP);
  NavService.navigate(Routes.PopupModal, {
    title: content.getString(`${dialog}.title`),
    body: describeRenewal(`${dialog}.content`, subscription),
    useTextForBody: true,
    showClose: true,
    enableBackdropPress: false,
    primaryButtonTitle: content.getString('common.yes', 'Yes'),
    onPressPrimary: async (close) => {
      close();
      if (isCancel) track(ButtonPressTargets.CONFIRM_CANCEL_MEMBERSHIP);
      onDone?.(await onConfirmToggleSubscriptionRenewal(subscription, isCancel));
    },
    secondaryButtonTitle: content.getString('common.nevermind', 'Nevermind'),
    onPressSecondary: (close) => close(),
  });
}

/** Until when a membership lasts, and what it costs. Nothing of one whose renewal was refused: it is over. */
export function describeRenewal(key: LongTextKey, subscription: Subscription | null): string | undefined {
  if (subscription && isUnpaid(subscription)) return undefined;
  return Container.getInstance(Ids.Content).getLongString(
    key,
    undefined,
    subscription
      ? {
          subscription_price: getFormattedSubscriptionPrice(subscription),
          subscription_end_date: getFormattedSubscriptionEndDate(subscription),
        }
      : {},
  );
}

/** False when nothing has changed, which the member is told. */
export async function onConfirmToggleSubscriptionRenewal(
  subscription: Subscription | null,
  isCancel: boolean,
): Promise<boolean> {
  if (!subscription) return false;
  try {
    await (isCancel ? api.cancelUserSubscription : api.activateUserSubscription)(subscription.id);
    Emitter.emit(EVENT_SUBSCRIPTION_CHANGED);
    return true;
  } catch (error) {
    log.error('Subscription management -> Error! Could not cancel/activate auto-renewal', error);
    showErrorPopupModal();
    return false;
  }
}

function track(target: string): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(target, { context: contextTypes.PROFILE_TAB });
}
