import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { withDrawer } from '#/zelkui/src/decorators/with-drawer';
import { getSupportedPicker, type PickerProps } from './supported-pickers';

function NamedPicker({ pickerName, closeDrawer }: PickerProps & { pickerName: string }) {
  const Picker = getSupportedPicker(pickerName);
  return Picker && <Picker closeDrawer={closeDrawer} />;
}

/** The screen of "picker_screen": one of the app's pickers in a drawer. */
export const PickerScreen = mapNavigationToProps(Routes.PickerScreen, ['pickerName', 'drawerTitle'])(
  withDrawer(NamedPicker),
);
