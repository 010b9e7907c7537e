import { leaveOwnRoute } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Routes } from '#/services/src/routes';
import type { Pharmacy } from '#/wire/src/pharmacies';
import { storePharmacy } from './store-pharmacy';

/** What the screens of the pharmacy choice hand from one to the next. */
export interface PharmacyFlow {
  /** Gets the chosen pharmacy, or false when the member adds one later. The pharmacy screens close after it. */
  onDone: (result: Pharmacy | false) => unknown;
  onCancel?: () => void;
  /** The choice is an answer only: the pharmacy that prescriptions go to stays. */
  skipSetDefault?: boolean;
}

/** What the screens that offer a choice do with it, and the way back to whoever asked for one. */
export function usePharmacyFlow(flow: PharmacyFlow) {
  const cancel = () => {
    const close = holdPharmacyScreens();
    flow.onCancel?.();
    close();
  };
  useHardwareBack(() => {
    cancel();
    return true;
  });
  return { choose: (pharmacy: Pharmacy) => choosePharmacy(pharmacy, flow), cancel };
}

/** Stores the choice, unless it is an answer only, and tells it. A choice that was not stored leaves everything open. */
export async function choosePharmacy(
  pharmacy: Pharmacy,
  { onDone, skipSetDefault }: Partial<PharmacyFlow>,
): Promise<void> {
  const close = holdPharmacyScreens();
  if (!skipSetDefault && !(await storePharmacy(pharmacy))) return;
  await onDone?.(pharmacy);
  close();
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
