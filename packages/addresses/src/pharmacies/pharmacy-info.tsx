import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Routes } from '#/services/src/routes';
import type { Pharmacy } from '#/wire/src/pharmacies';
import { Header } from '#/zelkui/src/header/header';
import { holdPharmacyScreens, type PharmacyFlow } from './pharmacy-flow';
import { storePharmacy } from './store-pharmacy';
import { TITLE_KEY, YourPharmacy } from './your-pharmacy';

interface InfoProps extends PharmacyFlow {
  pharmacy: Pharmacy;
  isExisting?: boolean;
}

function Info({ pharmacy, isExisting, ...flow }: InfoProps) {
  const { onDone, onCancel, skipSetDefault } = flow;
  const confirm = async () => {
    if (skipSetDefault || (await storePharmacy(pharmacy))) await onDone(pharmacy);
  };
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
    <Screen invert renderHeader={() => <Header invert showBack showAppLogo onLeftIconPress={cancel} />}>
      <YourPharmacy
        pharmacy={pharmacy}
        titleKey={TITLE_KEY}
        onEdit={() => NavService.navigate(Routes.PharmacySearch, { ...flow, isExisting })}
        onContinue={confirm}
        onPressPharmacy={() => NavService.navigate(Routes.PharmacyPrescribeDetails, { ...flow, pharmacy })}
      />
    </Screen>
  );
}

/** The member's pharmacy, when the picker has found one. */
export const PharmacyInfo = mapNavigationToProps(Routes.PharmacyInfo, [
  'pharmacy',
  'isExisting',
  'onDone',
  'onCancel',
  'skipSetDefault',
])(Info);
