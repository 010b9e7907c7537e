import { View } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { withDrawer } from '#/zelkui/src/decorators/with-drawer';
import { getSupportedPicker, type PickerProps } from './supported-pickers';

function NamedPicker({ pickerName, closeDrawer }: PickerProps & { pickerName: string }) {
  const Picker = getSupportedPicker(pickerName);
  // Every wheel's button brings 8 of the margin itself.
  return (
    <View style={{ paddingHorizontal: Spacing.margin - Spacing.inGroup }}>
      {Picker && <Picker closeDrawer={closeDrawer} />}
    </View>
  );
}

/** The screen of "picker_screen": one of the app's pickers in a drawer. */
export const PickerScreen = mapNavigationToProps(Routes.PickerScreen, ['pickerName', 'drawerTitle'])(
  withDrawer(NamedPicker),
);
