import { StyleSheet } from 'react-native';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Touchable, type TouchableProps } from '#/zelkui/src/touchable/touchable';

/** The cross of the search screens: it empties a field, or in a header closes the screen. */
export function ClearButton({ children, style, ...rest }: TouchableProps) {
  return (
    <Touchable accessibilityRole="button" testID="search_text_clear" style={[styles.button, style]} {...rest}>
      {children ?? <Icon name="closeX" size={20} color={Color.GeneralAction} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({ button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' } });
