/*
 * Puts its children in a plain view, adding the touch target only where ZELK_FEATURES_DEBUG_INFO
 * is true. The target reports a running count of presses, and the function below decides from it
 * when to navigate.
 */
import { View, type ViewProps } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { configuration } from '#/utils/src/configuration/configuration';
import { TouchCombo } from './touch-combo';

/** Stands around a logo: in builds for testers two quick presses open the debug screen. */
export function OnPressHandler({ children, ...rest }: ViewProps) {
  if (!configuration.isTrue('ZELK_FEATURES_DEBUG_INFO')) return <View {...rest}>{children}</View>;
  return (
    <View {...rest}>
      <TouchCombo
        testID="debug-logo"
        accessibilityRole="button"
        accessibilityLabel="debug-logo"
        onPress={openOnSecondPress}
      >
        {children}
      </TouchCombo>
    </View>
  );
}

function openOnSecondPress({ combo }: { combo: number }): void {
  // At least two, not exactly two: a third press in the same run navigates again.
  if (combo >= 2) NavService.navigate(Routes.DebugInformation);
}
