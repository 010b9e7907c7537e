import { useSelector } from 'react-redux';
import type { PickerProps } from '#/common-components/src/pickers/supported-pickers';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ld } from '#/utils/src/feature-flags/ld';
import { UNITS_MAP } from '#/utils/src/units/units-map';
import { isPartner } from '#/wire/src/editions';
import { WheelPicker } from '#/zelkui/src/wheel-picker/wheel-picker';
import type { WheelValue } from '#/zelkui/src/wheel-picker/wheel-selection';
import { setUnitSystem } from '../../actions/user/user-actions';
import { dispatch } from '../../store/store-holder';
import { unitSystem } from '../../store/user/user-selectors';

interface UnitsPickerProps extends PickerProps {
  onItemApproved?: () => void;
}

function Units({ closeDrawer, onItemApproved }: UnitsPickerProps) {
  const current = useSelector(unitSystem);
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  const units = UNITS_MAP(ld.useLaunchdarklyBoolean('hide-units-of-measure-profile-setting', isPartner(edition)));

  const choose = (system: WheelValue | undefined) => {
    const chosen = units.find(({ value }) => value === system);
    if (chosen) dispatch(setUnitSystem(chosen.value));
    closeDrawer();
    onItemApproved?.();
  };

  return <WheelPicker firstWheelData={units} first={current} onItemApproved={({ first }) => choose(first)} />;
}

export const UnitsPicker = mapNavigationToProps(Routes.PickerScreen, ['onItemApproved'])(Units);
