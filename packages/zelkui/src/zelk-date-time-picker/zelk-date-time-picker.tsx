import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { DateTimePicker } from '#/platform/src/date-time-picker';
import { device } from '#/platform/src/device';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';

interface ZelkDateTimePickerProps {
  date: Date;
  onChange: (date: Date) => void;
  showPicker?: boolean;
  mode?: 'date' | 'time';
  /** How iOS draws the picker; as wheels when absent. */
  display?: 'spinner' | 'compact' | 'inline';
  minimumDate?: Date;
  maximumDate?: Date;
  accessibilityLabel?: string;
  testID?: string;
}

/** A card with the platform's picker; on Android its dialog, which opens whenever `showPicker` turns true. */
export function ZelkDateTimePicker({
  date,
  showPicker = false,
  mode = 'date',
  testID,
  ...rest
}: ZelkDateTimePickerProps) {
  const theme = useTheme();
  if (!showPicker) return null;
  const isDialog = device.os === 'android';
  const picker = (
    <DateTimePicker
      value={date}
      mode={mode}
      testID={testID && `${testID}.datetime.picker.${isDialog ? 'android' : 'default'}`}
      {...rest}
    />
  );
  if (isDialog) return picker;
  return (
    <View style={[styles.card, { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }]}>{picker}</View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: 4,
    shadowColor: 'rgb(68, 68, 68)',
    shadowOpacity: 0.12,
    shadowRadius: 8,
    shadowOffset: { width: 0, height: 4 },
    elevation: 5,
  },
});
