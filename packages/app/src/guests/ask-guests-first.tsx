import type { ParamListBase, RouteProp } from '@react-navigation/core';
import { useEffect, useState } from 'react';
import { Screen } from '#/common-components/src/screen/screen';
import type { RouteName } from '#/navigation/src/route-params';
import type { ScreenComponent } from '#/navigation/src/screen-entry';
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import type { Purchase } from '#/payments/src/checkout/checkout-data';
import { showErrorPopupModal } from '#/payments/src/show-error-popup-modal';
import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { ProductTypes } from '#/utils/src/payments/payment-tracks';
import type { OfferItem } from '#/wire/src/payments';
import { getState } from '../store/store-holder';
import { hasAccount } from '../store/user/user-selectors';
import { keepGuestData } from './keep-guest-data';

const log = createLogger('app/src/guests/ask-guests-first');

/** What a guest binds themself to by a screen. What renews by itself has to belong to somebody who can end it. */
type Bond = 'once' | 'renews' | undefined;

/** What these screens are opened with, as far as it tells what renews. */
interface BindingParams {
  paymentTrack?: PaymentTrack;
  checkoutItem?: OfferItem;
  /** Of a step of a checkout, which alone knows the way back from there. */
  model?: { checkout?: { purchase: Purchase }; handleCancel?: () => void };
}

/** With these begins whatever a member pays for, orders or books, from wherever they come. */
const bonds: Partial<Record<RouteName, (params: BindingParams) => Bond>> = {
  [Routes.Payment]: ({ paymentTrack }) => (paymentTrack === PaymentTrack.membership ? 'renews' : 'once'),
  // Among the offers for a visit there may be a membership.
  [Routes.PaymentsCart]: ({ model }) => bondOf(model?.checkout?.purchase),
  [Routes.PaymentsCheckout]: ({ model }) => bondOf(model?.checkout?.purchase),
  [Routes.PaymentMethods]: () => 'once',
  [Routes.Offer]: () => 'once',
  [Routes.Checkout]: ({ checkoutItem }) => (checkoutItem?.interval ? 'renews' : 'once'),
  [Routes.TreatmentCheckout]: () => 'renews',
  [Routes.AcceptTreatmentPlanScreen]: () => 'renews',
  [Routes.PrescriptionCheckout]: () => 'once',
  [Routes.IpcTreatmentScreen]: () => 'once',
  [Routes.ScheduleAppointment]: () => 'once',
  [Routes.ScheduleAppointmentV2]: () => 'once',
};

const bondOf = (purchase?: Purchase): Bond => (purchase?.productType === ProductTypes.recurring ? 'renews' : undefined);

/** Guests read what they would lose before such a screen opens. */
export function askGuestsFirst(registration: ScreenRegistration): ScreenRegistration {
  const getBond = bonds[registration.name];
  if (!getBond) return registration;
  const { component: Inner } = registration;
  const component = Object.assign(
    (props: ScreenProps) => {
      const bond = getBond(props.route.params ?? {});
      // Another offer may come to the same cart.
      return <AfterQuestion key={bond} Inner={Inner} props={props} bond={bond} />;
    },
    { screenOptions: Inner.screenOptions },
  );
  return { ...registration, component };
}

interface ScreenProps {
  route: RouteProp<ParamListBase>;
  navigation: unknown;
}

function AfterQuestion({ Inner, props, bond }: { Inner: ScreenComponent; props: ScreenProps; bond: Bond }) {
  const leave = useLeaveOwnRoute();
  const { model }: BindingParams = props.route.params ?? {};
  const giveUp = model?.handleCancel ?? leave;
  const [isSettled, setSettled] = useState(() => !bond || hasAccount(getState()));
  useEffect(() => {
    if (isSettled) return;
    keepGuestData(bond === 'renews')
      .then((goesOn) => (goesOn ? setSettled(true) : giveUp()))
      .catch((error) => {
        log.error('A guest was not asked to save their data', error);
        giveUp();
        showErrorPopupModal();
      });
  }, [isSettled, bond, giveUp]);
  return isSettled ? <Inner {...props} /> : <Screen invert />;
}
