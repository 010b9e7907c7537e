import { leaveOwnRoute } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import type { Pharmacy } from '#/wire/src/pharmacies';

/** What the screens of the pharmacy choice hand from one to the next. */
export interface PharmacyFlow {
  /** Gets the chosen pharmacy, or false when the member adds one later. It decides where to go then. */
  onDone: (result: Pharmacy | false) => unknown;
  onCancel?: () => void;
  /** The choice is an answer only: the pharmacy that prescriptions go to stays. */
  skipSetDefault?: boolean;
}

const SCREENS: string[] = [
  Routes.PharmacyPicker,
  Routes.PharmacyInfo,
  Routes.PharmacySearch,
  Routes.PharmacyPrescribeDetails,
];

/**
 * Notes which pharmacy screens are open now, and gives the function that closes these and no others: whoever is told of
 * the choice may have closed them already, or opened the next screen above them.
 */
export function holdPharmacyScreens(): () => void {
  const open = NavService.getState()?.routes.filter(({ name }) => SCREENS.includes(name)) ?? [];
  return () => {
    for (const { key } of open) leaveOwnRoute(key);
  };
}
