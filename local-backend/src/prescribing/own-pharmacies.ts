import { keptByOwner } from '../core/kept-by-owner';
import type { Store } from '../maps/stores';

/** Of each user, the default first. Nobody has one at the start. */
export const ownPharmacies = keptByOwner<Store[]>(() => []);

/** Where prescriptions go: to none that the member hasn't chosen. */
export function pharmacyOf(userId: string): Store | undefined {
  return ownPharmacies.get(userId)[0];
}
