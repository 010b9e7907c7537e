import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Touchable } from '../touchable/touchable';
import { Typography } from '../typography';
import { CheckmarkIcon } from '../vector-icons/checkmark-icon';

interface ZelkRadioButtonProps {
  value: string;
  /** The option's place in the caller's list. */
  index: number;
  isSelected?: boolean;
  disabled?: boolean;
  onPress: (value: string, index: number) => void;
  testID?: string;
}

/** One option of a list. The caller keeps which are chosen, and may allow several. */
export const ZelkRadioButton = memo(function ZelkRadioButton({
  value,
  index,
  isSelected = false,
  disabled = false,
  onPress,
  testID,
}: ZelkRadioButtonProps) {
  const theme = useTheme();
  const mark = colorFromTheme(theme, Color.RadioButtonSelected);
  const pill = {
    backgroundColor: colorFromTheme(theme, Color.RadioBackgroundColor),
    // The main edition's marker is a pale grey-blue, which alone would read as disabled.
    borderColor: isSelected ? colorFromTheme(theme, Color.Blue45) : 'transparent',
  };
  return (
    <Touchable
      testID={testID}
      disabled={disabled}
      accessible
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected, disabled }}
      accessibilityLabel={value}
      style={[styles.pill, pill]}
      onPress={() => onPress(value, index)}
    >
      <View
        testID={testID && `${testID}.radio.button`}
        style={[
          styles.marker,
          { borderColor: mark, backgroundColor: isSelected ? mark : colorFromTheme(theme, Color.BackgroundNotChat) },
        ]}
      >
        {isSelected && (
          <CheckmarkIcon
            testID={testID && `${testID}.radio.button.icon`}
            width={12}
            height={12}
            stroke={colorFromTheme(theme, Color.BackgroundNotChat)}
          />
        )}
      </View>
      <Text typo={Typography.ButtonLabel} color={Color.PrimaryBlue} style={{ fontWeight: '500', flexShrink: 1 }}>
        {value}
      </Text>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    minHeight: 48,
    padding: 12,
    borderWidth: 2,
    borderRadius: 24,
  },
  marker: {
    width: 20,
    height: 20,
    marginEnd: 6,
    borderRadius: 10,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
