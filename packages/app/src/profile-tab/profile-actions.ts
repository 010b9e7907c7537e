/*
 * Holds the actions that start from the profile and its support rows, so that a press is tracked
 * and carried out the same way wherever it comes from.
 */
import { NavService } from '#/navigation/src/nav-service';
import type { ParamsOf } from '#/navigation/src/route-params';
import { Container } from '#/services/src/container';
import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { shareZelk } from '../services/home/share-zelk';
import { openDocument } from '../settings/open-document';

/**
 * The result is dropped, so no action waits for the tracking.
 */
export function trackPress(target: string): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(target);
}

/**
 * Tracked before the sharing starts, so a press counts even if nothing is shared in the end.
 */
export function shareApp(): Promise<void> {
  trackPress(ButtonPressTargets.SHARE_APP);
  return shareZelk();
}

export function openFaq(): void {
  trackPress(ButtonPressTargets.HELP_CENTER);
  openDocument('profile.support.faq.url');
}

/**
 * The caller supplies only how to get back; the track and the metadata are fixed here.
 */
export function openPaymentMethods(
  wayBack: Pick<ParamsOf<typeof Routes.Payment>, 'onCancel' | 'prevScreenRouteInfo'>,
): void {
  NavService.navigate(Routes.Payment, {
    paymentTrack: PaymentTrack.paymentMethods,
    metadata: { chatId: '', flowName: '', cart: '', chatType: '', visitSubType: '', checkTypes: [] },
    ...wayBack,
  });
}
