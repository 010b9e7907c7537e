/*
 * Shows a date, or a placeholder while there is none, and opens the date picker on a press. The
 * value stays with the caller: the picker gets the change handler, the limits and the test id
 * directly, and a new date comes back as a prop. The only state kept here is a count of presses,
 * which drives the picker.
 */
import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '../color';
import { FieldLook } from '../form-field/field-look';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Touchable } from '../touchable/touchable';
import { getDatePlaceholder, getFormattedDate } from '../zelk-date-time-picker/formatted-date';
import { ZelkDateTimePicker } from '../zelk-date-time-picker/zelk-date-time-picker';
import type { DateInputProps } from './date-input-props';

/** The input of a `FormField` for a date. A press opens the phone's picker. */
export function DateInput({ value, accessibilityLabel, suggestedDate, ...picker }: DateInputProps) {
  const theme = useTheme();
  // An outlined field draws the border itself, so the line under the value is dropped there.
  const line = {
    borderBottomWidth: useContext(FieldLook).isOutlined ? 0 : 1,
    borderColor: colorFromTheme(theme, Color.Gray40),
  };
  // Both the picker's key and its switch: at 0 it is not shown, the first press makes it 1, and a
  // second press makes it 2, which mounts a fresh picker.
  const [openings, setOpenings] = useState(0);
  return (
    <View style={styles.input}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={value ? `${accessibilityLabel}, ${getFormattedDate(value)}` : accessibilityLabel}
        onPress={() => setOpenings(openings + 1)}
        style={[styles.value, line]}
      >
        <Text color={value ? Color.TextGeneral : Color.GeneralPlaceholder}>
          {value ? getFormattedDate(value) : getDatePlaceholder('MM/DD/YYYY')}
        </Text>
      </Touchable>
      <ZelkDateTimePicker
        // Each press opens Android's dialog again, also after one that was closed without a choice.
        key={openings}
        showPicker={openings > 0}
        date={value ?? suggestedDate}
        {...picker}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  input: { gap: Spacing.inGroup },
  value: { minHeight: 44, justifyContent: 'center' },
});
