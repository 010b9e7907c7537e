/*
 * Offers a row for choosing a pharmacy once a lookup has answered that there is none. The lookup
 * is tied to the screen being seen, and a choice made in the search hides the row through onDone
 * without another lookup.
 */
import { useState } from 'react';
import { getPatientPharmacy } from '#/addresses/src/pharmacies/pharmacies-api';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
import { PharmacyIcon } from '#/zelkui/src/vector-icons/pharmacy-icon';
import { ActionRow } from './action-row';

const log = createLogger('app/src/profile-tab/own-pharmacy');

/** Stands while no pharmacy is chosen, for which a prescription may wait. */
export function OwnPharmacy() {
  const content = Container.getInstance(Ids.Content);
  // False until an answer says otherwise, so the row does not flash up while the first lookup is
  // under way. A failed lookup is only logged and leaves the last state standing.
  const [isMissing, setMissing] = useState(false);
  useWhenSeen(() => {
    getPatientPharmacy().then(
      (pharmacy) => setMissing(!pharmacy),
      (error) => log.warn('The member’s pharmacy was not loaded', error),
    );
  });
  if (!isMissing) return null;
  return (
    <ActionRow
      title={content.getString('pharmacy.picker.finder.your_pharmacy', 'Your pharmacy')}
      Icon={PharmacyIcon}
      buttonTitle={content.getString('tab.profile.no_pharmacy')}
      buttonTestId="tab.profile.pharmacy"
      isWhole
      onButtonPress={() =>
        NavService.navigate(Routes.PharmacySearch, { onDone: (chosen) => chosen && setMissing(false) })
      }
    />
  );
}
