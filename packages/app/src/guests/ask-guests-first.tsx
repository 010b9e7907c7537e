import type { ParamListBase, RouteProp } from '@react-navigation/core';
import { useEffect, useState } from 'react';
import { Screen } from '#/common-components/src/screen/screen';
import type { RouteName } from '#/navigation/src/route-params';
import type { ScreenComponent } from '#/navigation/src/screen-entry';
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { getState } from '../store/store-holder';
import { hasAccount } from '../store/user/user-selectors';
import { keepGuestData } from './keep-guest-data';

const log = createLogger('app/src/guests/ask-guests-first');

/** With these begins whatever a member pays for, orders or books, from wherever they come. */
const BINDING: readonly RouteName[] = [
  Routes.Payment,
  Routes.PaymentMethods,
  Routes.Offer,
  Routes.Checkout,
  Routes.TreatmentCheckout,
  Routes.AcceptTreatmentPlanScreen,
  Routes.PrescriptionCheckout,
  Routes.IpcTreatmentScreen,
  Routes.ScheduleAppointment,
  Routes.ScheduleAppointmentV2,
];

/** Guests read what they would lose before such a screen opens. */
export function askGuestsFirst(registration: ScreenRegistration): ScreenRegistration {
  if (!BINDING.includes(registration.name)) return registration;
  const { component: Inner } = registration;
  const component = Object.assign((props: ScreenProps) => <AfterQuestion Inner={Inner} props={props} />, {
    screenOptions: Inner.screenOptions,
  });
  return { ...registration, component };
}

interface ScreenProps {
  route: RouteProp<ParamListBase>;
  navigation: unknown;
}

function AfterQuestion({ Inner, props }: { Inner: ScreenComponent; props: ScreenProps }) {
  const leave = useLeaveOwnRoute();
  const [isSettled, setSettled] = useState(() => hasAccount(getState()));
  useEffect(() => {
    if (isSettled) return;
    keepGuestData()
      .then((goesOn) => (goesOn ? setSettled(true) : leave()))
      .catch((error) => log.error('A guest was not asked to save their data', error));
  }, [isSettled, leave]);
  return isSettled ? <Inner {...props} /> : <Screen invert />;
}
