import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { PickerProps } from '#/common-components/src/pickers/supported-pickers';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';
import { UNITS_MAP } from '#/utils/src/units/units-map';
import { isPartner } from '#/wire/src/editions';
import { WheelPicker } from '#/zelkui/src/wheel-picker/wheel-picker';
import type { WheelValue } from '#/zelkui/src/wheel-picker/wheel-selection';
import { saveSettings } from '../../actions/user/save-settings';
import { unitSystem } from '../../store/user/user-selectors';
import { alertNotSaved } from './alert-not-saved';

const log = createLogger('app/src/initialisers/pickers/units-picker');

interface UnitsPickerProps extends PickerProps {
  onItemApproved?: () => void;
}

function Units({ closeDrawer, onItemApproved }: UnitsPickerProps) {
  const current = useSelector(unitSystem);
  const [isBusy, setBusy] = useState(false);
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  const units = UNITS_MAP(ld.useLaunchdarklyBoolean('hide-units-of-measure-profile-setting', isPartner(edition)));

  const choose = async (system: WheelValue | undefined) => {
    const chosen = units.find(({ value }) => value === system);
    setBusy(true);
    try {
      if (chosen) await saveSettings({ unit_system: chosen.value });
      closeDrawer();
      onItemApproved?.();
    } catch (error) {
      log.error('The units were not changed', error);
      alertNotSaved();
      setBusy(false);
    }
  };

  return (
    <WheelPicker
      firstWheelData={units}
      first={current}
      disabled={isBusy}
      onItemApproved={({ first }) => void choose(first)}
    />
  );
}

export const UnitsPicker = mapNavigationToProps(Routes.PickerScreen, ['onItemApproved'])(Units);
