import { NavigationContext, NavigationRouteContext } from '@react-navigation/core';
import { useContext, useEffect, useMemo } from 'react';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { listenToReturn } from '#/navigation/src/listen-to-return';
import { Routes } from '#/services/src/routes';
import { BusyIndicator } from '../busy-indicator';
import { CheckoutController, type CheckoutRequest } from './checkout-controller';

/** Lies below the steps of a checkout, and shows itself only while the first of them is prepared. */
function PaymentRoute(request: CheckoutRequest) {
  const { paymentTrack, metadata, promotionCode, memberId, present, prevScreenRouteInfo, onDone, onCancel } = request;
  const navigation = useContext(NavigationContext);
  const { key = '' } = useContext(NavigationRouteContext) ?? {};
  // A link may ask for another checkout while one is open, and gets it in its place.
  const controller = useMemo(
    () =>
      new CheckoutController(
        { paymentTrack, metadata, promotionCode, memberId, present, prevScreenRouteInfo, onDone, onCancel },
        key,
      ),
    [paymentTrack, metadata, promotionCode, memberId, present, prevScreenRouteInfo, onDone, onCancel, key],
  );
  useEffect(() => {
    controller.startCheckout();
    const stopListening = navigation && listenToReturn(navigation, () => controller.onFocusAgain());
    return () => {
      stopListening?.();
      controller.dispose();
    };
  }, [controller, navigation]);
  return (
    <Screen invert>
      <BusyIndicator />
    </Screen>
  );
}

/** The screen of "payment", with which every checkout begins. */
export const PaymentScreen = mapNavigationToProps(Routes.Payment, [
  'paymentTrack',
  'metadata',
  'promotionCode',
  'memberId',
  'present',
  'prevScreenRouteInfo',
  'onDone',
  'onCancel',
])(PaymentRoute);
