/*
 * The logo is shown bare or inside a TouchCombo, as the configuration says. The combo writes to
 * the store first and then tells the parent through onConnected.
 */
import { View, type ViewProps } from 'react-native';
import { configuration } from '#/utils/src/configuration/configuration';
import { getLogo } from '#/zelkui/src/icon/get-logo';
import { Icon } from '#/zelkui/src/icon/icon';
import { setEmployee } from '../../actions/user/user-actions';
import { TouchCombo } from '../../debug/touch-combo';
import { dispatch } from '../../store/store-holder';

interface EmployeeLogoProps extends ViewProps {
  onConnected: () => void;
}

/** In builds for testers two quick presses on the logo mark the user as an employee. */
export function EmployeeLogo({ onConnected, ...rest }: EmployeeLogoProps) {
  const logo = <Icon name={getLogo('zelkLogo')} accessibilityLabel="ReduRivore Logo" role="none" />;
  if (!configuration.isTrue('ZELK_FEATURES_DEBUG_INFO')) return <View {...rest}>{logo}</View>;
  return (
    <View {...rest}>
      <TouchCombo
        testID="welcome.employee.login"
        onPress={({ combo }) => {
          // A single press does nothing. A combo of 3 passes as well as one of 2, so onConnected
          // may be called more than once in a row.
          if (combo < 2) return;
          dispatch(setEmployee(true));
          onConnected();
        }}
      >
        {logo}
      </TouchCombo>
    </View>
  );
}
