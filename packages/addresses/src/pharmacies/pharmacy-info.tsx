import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import type { Pharmacy } from '#/wire/src/pharmacies';
import { Header } from '#/zelkui/src/header/header';
import { type PharmacyFlow, usePharmacyFlow } from './pharmacy-flow';
import { TITLE_KEY, YourPharmacy } from './your-pharmacy';

interface InfoProps extends PharmacyFlow {
  pharmacy: Pharmacy;
}

function Info({ pharmacy, ...flow }: InfoProps) {
  const { choose, cancel } = usePharmacyFlow(flow);
  return (
    <Screen invert renderHeader={() => <Header invert showBack showAppLogo onLeftIconPress={cancel} />}>
      <YourPharmacy
        pharmacy={pharmacy}
        titleKey={TITLE_KEY}
        onEdit={() => NavService.navigate(Routes.PharmacySearch, flow)}
        onContinue={() => choose(pharmacy)}
        onPressPharmacy={() => NavService.navigate(Routes.PharmacyPrescribeDetails, { ...flow, pharmacy })}
      />
    </Screen>
  );
}

/** The member's pharmacy, when the picker has found one. */
export const PharmacyInfo = mapNavigationToProps(Routes.PharmacyInfo, [
  'pharmacy',
  'onDone',
  'onCancel',
  'skipSetDefault',
])(Info);
