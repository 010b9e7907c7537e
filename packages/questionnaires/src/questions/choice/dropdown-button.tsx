import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { capitalizeFirstLetter } from '#/utils/src/text/capitalize-first-letter';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { titleCase } from '#/zelkui/src/style/title-case';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

interface DropdownButtonProps {
  /** For a screen reader, while the field shows nothing. */
  label?: string;
  placeholder?: string;
  value?: string;
  onDropdownButtonPress: () => void;
}

export function DropdownButtonComponent({ label, placeholder, value, onDropdownButtonPress }: DropdownButtonProps) {
  const borderColor = colorFromTheme(useTheme(), Color.TextGeneral);
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={value || placeholder || label}
      testID="questionnaire.dropdown"
      onPress={onDropdownButtonPress}
      style={[styles.field, { borderColor }]}
    >
      <Text
        typo={Typography.BodyMobile}
        color={value ? Color.TextGeneral : Color.TextSecondary}
        style={[styles.text, titleCase()]}
      >
        {capitalizeFirstLetter(value || placeholder || '')}
      </Text>
      <Icon name="checkMarkDownIcon" size={20} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  field: { minHeight: 48, flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1 },
  text: { flex: 1 },
});
