import { useState } from 'react';
import { loadOwnPharmacy } from '#/addresses/src/pharmacies/pharmacies-api';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
import type { Pharmacy } from '#/wire/src/pharmacies';
import { PharmacyIcon } from '#/zelkui/src/vector-icons/pharmacy-icon';
import { ActionRow } from './action-row';

/** The pharmacy that prescriptions go to, which can be chosen in many places. */
export function OwnPharmacy() {
  const content = Container.getInstance(Ids.Content);
  const [pharmacy, setPharmacy] = useState<Pharmacy>();
  useWhenSeen(() => void loadOwnPharmacy().then(setPharmacy));
  const choose = () =>
    NavService.navigate(Routes.PharmacySearch, { onDone: (chosen) => chosen && setPharmacy(chosen) });
  return (
    <ActionRow
      title={content.getString('pharmacy.picker.finder.your_pharmacy', 'Your pharmacy')}
      Icon={PharmacyIcon}
      buttonTitle={pharmacy?.StoreName ?? content.getString('tab.profile.no_pharmacy')}
      buttonTestId="tab.profile.pharmacy"
      isWhole
      onButtonPress={choose}
    />
  );
}
