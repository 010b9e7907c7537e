import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Routes } from '#/services/src/routes';
import type { Pharmacy } from '#/wire/src/pharmacies';
import { PharmacyFinder } from './pharmacy-finder';
import { holdPharmacyScreens, type PharmacyFlow } from './pharmacy-flow';
import { storePharmacy } from './store-pharmacy';

function Search({ onDone, onCancel, skipSetDefault }: PharmacyFlow) {
  const choose = async (pharmacy: Pharmacy) => {
    if (skipSetDefault || (await storePharmacy(pharmacy))) await onDone(pharmacy);
  };
  const addLater = () => {
    const close = holdPharmacyScreens();
    onDone(false);
    close();
  };
  /** Also from the search for another pharmacy than the member's own: all the way back to whoever asked. */
  const cancel = () => {
    const close = holdPharmacyScreens();
    onCancel?.();
    close();
  };
  useHardwareBack(() => {
    cancel();
    return true;
  });

  return (
    <Screen invert>
      <PharmacyFinder onChoose={choose} onAddLater={addLater} onCancel={cancel} />
    </Screen>
  );
}

export const PharmacySearch = mapNavigationToProps(Routes.PharmacySearch, ['onDone', 'onCancel', 'skipSetDefault'])(
  Search,
);
